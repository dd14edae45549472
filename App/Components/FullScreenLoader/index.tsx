import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';
import { Palette } from '../../Theme';

export function FullScreenLoader() {
  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <ActivityIndicator accessibilityLabel="Caricamento in corso" color={Palette.text.onColor} size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Palette.loader.backgroundColor },
});
