import { useState } from 'react';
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

const Loader = () => (
  <ActivityIndicator accessibilityLabel="Caricamento in corso" size="large" color={Palette.icon.primary} />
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
        <Loader />
      )}
    </View>
  );
}

/**
 * Shown when rendering a screen has thrown. The screen may have been reporting a payment as done, so the text warns
 * against repeating an operation. `onRetry` may take long: it waits for the bank.
 */
export function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  // If the screen breaks again, React mounts this component anew, and the link returns.
  const [isRetrying, setIsRetrying] = useState(false);
  const retry = () => {
    setIsRetrying(true);
    onRetry();
  };
  return (
    <View style={styles.page}>
      <ZynText role="alert" style={styles.text}>
        Non siamo riusciti a mostrare questa pagina. Se avevi confermato un'operazione, controlla se è andata a buon
        fine prima di ripeterla.
      </ZynText>
      {isRetrying ? <Loader /> : <Link onPress={retry}>Riprova</Link>}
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
