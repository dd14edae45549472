import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { hasTrivexLine } from '../../../Services/products';
import { useSelector } from '../../../Store';
import { font, Palette, Space } from '../../../Theme';
import { isTrivexApp } from '../../../Utils/settings';
import { useLogout } from '../Menu/useLogout';

const nothing = () => {};

/**
 * Covers the whole Trivex edition for customers without a Trivex line: the app has nothing to show them. The demo
 * customer (`utenteTarvo`) is an exception.
 */
export function EmptyLineDrawer({ onBack }: { onBack: () => void }) {
  const isEmpty = useSelector(
    ({ user: { products, utenteTarvo } }) =>
      isTrivexApp() &&
      !utenteTarvo &&
      // `products.trivex` is undefined until the products are loaded.
      products.trivex !== undefined &&
      !hasTrivexLine(products.trivex),
  );
  return (
    <ZynDrawer visible={isEmpty} swipeable={false} onClose={nothing} onBackButtonPress={onBack} disableScroll>
      <Explanation />
    </ZynDrawer>
  );
}

/** The message comes with a logout button, so that another customer can log in. */
function Explanation() {
  const { logout, isLoggingOut } = useLogout();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.brand}>Brivelto Trivex</Text>
        <ZynText as="title" style={styles.title}>
          Non possiedi una Trivex
        </ZynText>
        <ZynText style={styles.text}>
          {
            "Questa App è dedicata ai possessori di Brivelto Trivex.\n\nPer visualizzare le informazioni e i servizi di tutti gli altri prodotti Zynera, scarica l'App Zynera Rivedo dal tuo Store."
          }
        </ZynText>
        <View style={styles.drawing}>
          <Drawing name="card" width={200} />
        </View>
      </ScrollView>
      <ZynButton buttonType="secondary" text="Esci" isLoading={isLoggingOut} onPress={logout} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: Space.page },
  // Lets the content scroll: with large text it is taller than the screen.
  content: { flexGrow: 1 },
  drawing: { flexGrow: 1, justifyContent: 'center' },
  brand: { ...font('Bold', 14, 24), marginTop: Space.medium, color: Palette.text.color },
  title: { marginTop: Space.small },
  text: { marginTop: Space.large },
});
