import { StyleSheet, Text, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { ZynButton } from '../../../Components/ZynButton';
import { goToContiTab } from '../../../Services/homeTabs';
import { font, Palette } from '../../../Theme';

/** For customers who hold nothing that is in use. */
export const NoProducts = () => (
  <View style={styles.page}>
    <Drawing name="card" width={160} />
    <Text role="heading" style={styles.title}>
      Qui troverai i tuoi prodotti
    </Text>
    <Text style={styles.text}>Al momento non ne hai di attivi.</Text>
    <ZynButton buttonType="secondary" text="Scopri conti e carte" onPress={() => goToContiTab()} />
  </View>
);

const styles = StyleSheet.create({
  page: { marginVertical: 24, marginHorizontal: 20 },
  title: { ...font('Bold', 18, 28), marginTop: 16, textAlign: 'center', color: Palette.text.main },
  text: { ...font('Regular', 14, 24), marginBottom: 24, textAlign: 'center', color: Palette.text.main },
});
