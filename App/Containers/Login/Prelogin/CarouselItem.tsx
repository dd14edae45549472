import { Image, StyleSheet, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import type { CmsComponent } from '../../../Models/content';
import { navigate } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { generateCmsImageUri } from '../../../Utils/text';

/** One thing that the bank tells whoever opens the app. */
export function CarouselItem(page: CmsComponent) {
  const { imgRivedoPath, title, subtitle, text } = page;
  return (
    <View style={styles.page}>
      {!!imgRivedoPath && (
        <Image
          source={{ uri: generateCmsImageUri(imgRivedoPath) }}
          resizeMode="contain"
          aria-hidden
          style={styles.picture}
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
  page: { ...ApplicationStyles.column, alignItems: 'center', paddingHorizontal: Space.page },
  picture: { alignSelf: 'stretch', height: 158, marginBottom: Space.huge },
  title: { textAlign: 'center' },
  text: { marginTop: Space.small, textAlign: 'center' },
});
