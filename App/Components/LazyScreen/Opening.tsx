import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

/** Stands in for a screen while its code is on the way. Draws with the platform alone, so that it is always there. */
export function Opening({ failed, onRetry }: { failed: boolean; onRetry: () => void }) {
  return (
    <View style={styles.page}>
      {failed ? (
        <>
          <Text style={styles.text}>Non riusciamo ad aprire questa pagina. Controlla la connessione e riprova.</Text>
          <Pressable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
            <Text style={styles.retryText}>Riprova</Text>
          </Pressable>
        </>
      ) : (
        <ActivityIndicator accessibilityLabel="Caricamento in corso" size="large" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  text: { textAlign: 'center', fontSize: 16 },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
  retryText: { fontSize: 16, fontWeight: '600', textDecorationLine: 'underline' },
});
