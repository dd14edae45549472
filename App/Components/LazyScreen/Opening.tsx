import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynText } from '../ZynText';

/**
 * Shown while a screen's code loads, and when the download has failed. Must not use code that itself loads on demand.
 */
export function Opening({ failed, onRetry }: { failed: boolean; onRetry: () => void }) {
  return (
    <View style={styles.page}>
      {failed ? (
        <>
          <ZynText style={styles.text}>
            Non siamo riusciti ad aprire questa pagina. Controlla la connessione e riprova.
          </ZynText>
          <Pressable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
            <ZynText as="link">Riprova</ZynText>
          </Pressable>
        </>
      ) : (
        <ActivityIndicator accessibilityLabel="Caricamento in corso" size="large" color={Palette.icon.primary} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Space.huge,
    gap: Space.large,
    backgroundColor: Palette.surface.main,
  },
  text: { textAlign: 'center' },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Space.huge },
});
