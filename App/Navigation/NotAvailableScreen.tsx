import { Pressable, StyleSheet, Text, View } from 'react-native';
import { canNavigateBack, navigateBack, switchTo } from '../Services/navigation';

export function NotAvailableScreen() {
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        Il servizio non è disponibile
      </Text>
      <Pressable accessibilityRole="button" onPress={() => (canNavigateBack() ? navigateBack() : switchTo('Login'))}>
        <Text>Indietro</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  title: { fontSize: 20, textAlign: 'center' },
});
