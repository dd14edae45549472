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
  index: number;
  select: (index: number) => void;
  /** A new key restarts the carousel at `index`. Needed when the product was selected elsewhere in the app. */
  stripKey: string;
}

export function ProductStrip<Product extends { id: string }>(props: ProductStripProps<Product>) {
  const { products, renderCard, index, select, stripKey } = props;
  const isKnown = useSelector(userSelectors.areProductsKnown);
  if (!isKnown) {
    return (
      <View accessible role="progressbar" aria-label="Caricamento in corso">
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
  /** The message for an empty list is as high as a product card. */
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
