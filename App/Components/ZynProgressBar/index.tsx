import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../Theme';

interface ZynProgressBarProps {
  steps?: number;
  /** Number of steps done. Any fraction, e.g. in 2.5, half-fills the next step. */
  progress?: number;
  style?: StyleProp<ViewStyle>;
}

function fillOf(step: number, progress: number): number {
  if (!Number.isInteger(progress) && step === Math.floor(progress)) return 50;
  return step < progress ? 100 : 0;
}

export function ZynProgressBar({ steps = 2, progress = 1, style }: ZynProgressBarProps) {
  if (!steps) return null;
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Avanzamento"
      aria-valuemin={0}
      aria-valuemax={steps}
      aria-valuenow={Math.min(progress, steps)}
      style={[styles.bar, { gap: Math.floor(14 / steps) }, style]}
    >
      {Array.from({ length: steps }, (_, step) => (
        <View key={step} style={[styles.step, step === 0 && styles.first, step === steps - 1 && styles.last]}>
          <View style={[styles.fill, { width: `${fillOf(step, progress)}%` }]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  step: { flex: 1, height: 4, overflow: 'hidden', backgroundColor: Palette.progressBar.trackColor },
  first: { borderTopLeftRadius: 2, borderBottomLeftRadius: 2 },
  last: { borderTopRightRadius: 2, borderBottomRightRadius: 2 },
  fill: { height: 4, backgroundColor: Palette.text.onColor },
});
