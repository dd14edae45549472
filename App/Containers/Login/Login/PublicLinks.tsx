import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { iconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { ZynSmallCard } from '../../../Components/ZynSmallCard';
import { ZynText } from '../../../Components/ZynText';
import { navigate } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { contentSelectors } from '../../../Store/contentSlice';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { splitArrayInChunks } from '../../../Utils/text';

const open = (uri?: string | null) =>
  navigate('WebView', { props: { backButtonText: 'Indietro', uri, sharedCookiesEnabled: true } });

export function PublicLinks() {
  const document = useSelector((state) => contentSelectors.getDocument(state, 'LoginComponent'));
  const links = document?.areaSx?.filter(({ title, cta1link }) => title && cta1link) ?? [];
  const { width, fontScale } = useWindowDimensions();
  if (links.length === 0) return null;
  const isTablet = width >= 700;
  const perPage = fontScale > 1.3 ? 2 : isTablet ? 4 : 3;
  const pages = splitArrayInChunks(links, perPage).map((page, index) => (
    <View key={index} style={styles.page}>
      {page.map(({ title, subtitle, cta1link }, position) => (
        <ZynSmallCard
          key={position}
          iconName={iconNamed(subtitle)}
          textFirstLine={title ?? ''}
          onCardPress={() => open(cta1link)}
          style={styles.tile}
        />
      ))}
    </View>
  ));
  return (
    <View style={styles.links}>
      <ZynText as="label" role="heading" style={styles.title}>
        Scopri il mondo Zynera
      </ZynText>
      <ZynCarousel items={pages} />
    </View>
  );
}

const styles = StyleSheet.create({
  links: { marginTop: Space.huge },
  title: {
    ...ApplicationStyles.column,
    paddingHorizontal: Space.page,
    marginBottom: Space.small,
    color: Palette.text.secondary,
  },
  page: {
    ...ApplicationStyles.column,
    flexDirection: 'row',
    gap: Space.medium,
    paddingVertical: Space.small,
    paddingHorizontal: Space.page,
  },
  tile: { flex: 1 },
});
