import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../Theme';
import { ZynText } from '../ZynText';

export type StateVariant = 'active' | 'paused' | 'blocked' | 'temporary';

export interface ZynStateDotProps {
  /** `active` determines the colour if there is no `variant`, and the text if there is no `text`. */
  active?: boolean;
  variant?: StateVariant;
  text?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Shows a state as a coloured dot and as text, for customers who can't distinguish the colours. */
export function ZynStateDot({ active = false, variant, text, style }: ZynStateDotProps) {
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.dot, dots[variant ?? (active ? 'active' : 'paused')]]} />
      <ZynText as="label" style={styles.text}>
        {text || (active ? 'Attivo' : 'Non attivo')}
      </ZynText>
    </View>
  );
}

const dots = StyleSheet.create<Record<StateVariant, ViewStyle>>({
  active: { backgroundColor: Palette.state.success, borderColor: Palette.message.success },
  paused: { backgroundColor: Palette.text.secondary },
  blocked: { backgroundColor: Palette.state.error },
  temporary: { backgroundColor: Palette.state.waiting },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: {
    width: 24,
    height: 24,
    marginRight: 10,
    borderRadius: 12,
    borderWidth: 5.5,
    borderColor: Palette.surface.main,
  },
  text: { flexShrink: 1 },
});
