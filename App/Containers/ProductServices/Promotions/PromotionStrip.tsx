import { StyleSheet, View } from 'react-native';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { PromotionButton } from './PromotionButton';
import type { Promotion } from './promotions';

/** Offers side by side, as wide as the screen; nothing when there are none. */
export const PromotionStrip = ({ promotions, page }: { promotions: Promotion[]; page: PageName }) =>
  promotions.length > 0 && (
    <ZynCarousel
      items={promotions.map((promotion) => (
        <View key={promotion.title} style={styles.slide}>
          <PromotionButton promotion={promotion} page={page} />
        </View>
      ))}
    />
  );

// Room for the shadow below.
const styles = StyleSheet.create({ slide: { flexGrow: 1, paddingHorizontal: Space.page, paddingBottom: Space.small } });
