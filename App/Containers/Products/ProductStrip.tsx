import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynCarousel } from '../../Components/ZynCarousel';
import { ZynText } from '../../Components/ZynText';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { Palette, Space } from '../../Theme';
import { CardPlaceholder } from './ProductCard/CardPlaceholder';

interface ProductStripProps<Product> {
  products: Product[];
  renderCard: (product: Product) => ReactElement;
  /** The position of the card in view. */
  index: number;
  select: (index: number) => void;
  /** Changes when the strip has to begin anew, at the product that somebody else has chosen. */
  stripKey: string;
}

/** The cards at the top of a product tab, one at a time. */
export function ProductStrip<Product extends { id: string }>(props: ProductStripProps<Product>) {
  const { products, renderCard, index, select, stripKey } = props;
  const isKnown = useSelector(userSelectors.areProductsKnown);
  if (!isKnown) {
    return (
      <View role="progressbar" aria-label="Caricamento in corso">
        <CardPlaceholder />
      </View>
    );
  }
  if (products.length === 0) {
    return (
      <View style={styles.empty}>
        <ZynText style={styles.text}>Nessun prodotto disponibile</ZynText>
      </View>
    );
  }
  return (
    <ZynCarousel
      key={stripKey}
      itemMarginHorizontal
      firstItem={index}
      onItemIndexChange={select}
      items={products.map((product) => (
        <View key={product.id} style={styles.slide}>
          {renderCard(product)}
        </View>
      ))}
    />
  );
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1, paddingHorizontal: 6 },
  /** As large as the cards. */
  empty: {
    minHeight: 164,
    justifyContent: 'center',
    marginHorizontal: Space.page,
    padding: Space.page,
    borderRadius: 10,
    backgroundColor: Palette.surface.main,
    ...Palette.card.shadow,
  },
  text: { textAlign: 'center' },
});
