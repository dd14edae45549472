import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import type { CmsComponent } from '../../../Models/content';
import { navigate } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { generateCmsImageUri } from '../../../Utils/text';

/** The height of the rest of the page on a small screen, dots and buttons included. */
const REST_OF_PAGE = 430;

export function CarouselItem(page: CmsComponent) {
  const { imgRivedoPath, title, subtitle, text } = page;
  const pictureHeight = Math.min(158, useWindowDimensions().height - REST_OF_PAGE);
  return (
    <View style={styles.page}>
      {!!imgRivedoPath && pictureHeight >= 60 && (
        <Image
          source={{ uri: generateCmsImageUri(imgRivedoPath) }}
          resizeMode="contain"
          aria-hidden
          style={[styles.picture, { height: pictureHeight }]}
        />
      )}
      <ZynText as="title" style={styles.title}>
        {title}
        {!!subtitle && `\n${subtitle}`}
      </ZynText>
      <ZynText style={styles.text}>{text}</ZynText>
      <Link label={page.cta1label} uri={page.cta1link} />
      <Link label={page.cta2label} uri={page.cta2link} bigTitle={page.cta2label} />
    </View>
  );
}

interface LinkProps {
  label?: string | null;
  uri?: string | null;
  bigTitle?: string | null;
}

function Link({ label, uri, bigTitle }: LinkProps) {
  if (!label || !uri) return null;
  const props = { backButtonText: 'Indietro', uri, sharedCookiesEnabled: true, ...(bigTitle && { bigTitle }) };
  return <TextLink text={label} onPress={() => navigate('WebView', { props })} />;
}

const styles = StyleSheet.create({
  page: {
    ...ApplicationStyles.column,
    alignItems: 'center',
    paddingHorizontal: Space.page,
    paddingBottom: Space.medium,
  },
  picture: { alignSelf: 'stretch', marginBottom: Space.huge },
  title: { textAlign: 'center' },
  text: { marginTop: Space.small, textAlign: 'center' },
});
