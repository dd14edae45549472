import { StyleSheet, Text } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { useSelector } from '../../../Store';
import { font, Palette } from '../../../Theme';
import { isTrivexApp } from '../../../Utils/settings';

const nothing = () => {};

/** The Trivex edition has nothing to show to customers without its line: this stands over all of it. */
export function EmptyLineDrawer({ onBack }: { onBack: () => void }) {
  const isEmpty = useSelector(
    ({ user: { products, utenteTarvo } }) =>
      isTrivexApp() &&
      !utenteTarvo &&
      // Before the products have come nobody knows.
      products.trivex !== undefined &&
      !products.trivex.some(({ contGener }) => contGener?.reference === 'LQZ'),
  );
  return (
    <ZynDrawer visible={isEmpty} swipeable={false} onClose={nothing} onBackButtonPress={onBack} disableScroll>
      <Text style={styles.brand}>Brivelto Trivex</Text>
      <Text role="heading" style={styles.title}>
        Non possiedi una Trivex
      </Text>
      <Text style={styles.text}>
        {
          "Questa App è dedicata ai possessori di Brivelto Trivex.\n\nPer visualizzare le informazioni e i servizi di tutti gli altri prodotti Zynera, scarica l'App Zynera Rivedo dal tuo Store."
        }
      </Text>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  brand: { ...font('Bold', 14, 24), marginTop: 32, marginHorizontal: 20, color: Palette.text.color },
  title: { ...font('Bold', 24, 32), marginTop: 8, marginHorizontal: 20, color: Palette.text.main },
  text: { ...font('Regular', 14, 24), marginTop: 16, marginHorizontal: 20, color: Palette.text.main },
});
