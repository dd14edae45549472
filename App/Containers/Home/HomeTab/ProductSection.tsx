import { StyleSheet, View } from 'react-native';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { ZynCarousel } from '../../../Components/ZynCarousel';
import { Space } from '../../../Theme';
import type { GenericProduct } from '../../Products/genericProducts';
import { ProductCard } from '../../Products/ProductCard/ProductCard';

interface ProductSectionProps<Product> {
  titles: [one: string, several: string];
  products: Product[];
  onOpen: (product: Product) => void;
  onActivate?: (product: Product) => void;
  /** Undefined: the heading shows neither a counter nor the link to all products. */
  onShowAll?: () => void;
  showAll?: string;
}

export function ProductSection<Product extends GenericProduct>(props: ProductSectionProps<Product>) {
  const { titles, products, onOpen, onActivate, onShowAll, showAll = 'Vedi tutti' } = props;
  const several = products.length > 1;
  const cards = products.map((product) => (
    <View key={product.id} style={several ? styles.slide : styles.single}>
      <ProductCard
        smallCard
        product={product}
        onProductNamePress={() => onOpen(product)}
        onButtonPress={onActivate && (() => onActivate(product))}
      />
    </View>
  ));
  if (cards.length === 0) return null;
  return (
    <View>
      <CarouselTitle
        title={titles[several ? 1 : 0]}
        counter={onShowAll && products.length}
        showBtn={several && !!onShowAll}
        btnTitle={showAll}
        onPress={onShowAll}
      />
      {several ? <ZynCarousel itemMarginHorizontal items={cards} /> : cards}
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1, paddingHorizontal: 6 },
  single: { marginHorizontal: Space.page },
});
