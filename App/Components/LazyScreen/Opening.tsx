import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { canNavigateBack, navigateBack } from '../../Services/navigation';
import { Palette, Space } from '../../Theme';
import { ZynText } from '../ZynText';

// Shown in place of a screen. These components must not use code that itself loads on demand.

const Link = ({ onPress, children }: PropsWithChildren<{ onPress: () => void }>) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.link}>
    <ZynText as="link">{children}</ZynText>
  </Pressable>
);

/** Shown while a screen's code loads, and when the download has failed. */
export function Opening({ failed, onRetry }: { failed: boolean; onRetry: () => void }) {
  return (
    <View style={styles.page}>
      {failed ? (
        <>
          <ZynText style={styles.text}>
            Non siamo riusciti ad aprire questa pagina. Controlla la connessione e riprova.
          </ZynText>
          <Link onPress={onRetry}>Riprova</Link>
        </>
      ) : (
        <ActivityIndicator accessibilityLabel="Caricamento in corso" size="large" color={Palette.icon.primary} />
      )}
    </View>
  );
}

/**
 * Shown when rendering a screen has thrown. The screen may have been reporting a payment as done, so the text warns
 * against repeating an operation.
 */
export function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.page}>
      <ZynText role="alert" style={styles.text}>
        Non siamo riusciti a mostrare questa pagina. Se avevi confermato un'operazione, controlla se è andata a buon
        fine prima di ripeterla.
      </ZynText>
      <Link onPress={onRetry}>Riprova</Link>
      {canNavigateBack() && <Link onPress={() => navigateBack()}>Indietro</Link>}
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
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Space.huge },
});
