import { StyleSheet, View } from 'react-native';
import { ZynCarousel } from '../../Components/ZynCarousel';
import type { PageName } from '../../Services/tracking';
import { Space } from '../../Theme';
import { PromotionButton } from './PromotionButton';
import type { Promotion } from './promotions';

export function PromotionStrip({ promotions, page }: { promotions: Promotion[]; page: PageName }) {
  const slides = promotions.map((promotion) => (
    <View key={promotion.title} style={styles.slide}>
      <PromotionButton promotion={promotion} page={page} />
    </View>
  ));
  // The carousel keeps room for its dots, which a single offer doesn't need.
  if (slides.length === 1) return <View>{slides}</View>;
  return slides.length > 1 && <ZynCarousel items={slides} />;
}

// The padding below an offer leaves room for its shadow.
const styles = StyleSheet.create({ slide: { flexGrow: 1, paddingHorizontal: Space.page, paddingBottom: Space.small } });
