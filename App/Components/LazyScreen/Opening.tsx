import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { font, Palette } from '../../Theme';

/** Stands in for a screen while its code is on the way. It needs nothing that comes late itself. */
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
        <ActivityIndicator accessibilityLabel="Caricamento in corso" size="large" color={Palette.icon.primary} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
  retryText: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
});
