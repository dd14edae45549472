import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

/** A CSS animation, because browsers keep it running while JavaScript is busy. */
const animation: object = {
  opacity: 0,
  animationKeyframes: { '50%': { opacity: 1 } },
  animationDuration: '1600ms',
  animationIterationCount: 'infinite',
};

export const Pulse = ({ delay, style }: { delay: number; style: StyleProp<ViewStyle> }) => (
  <View style={[style, animation, { animationDelay: `${delay}ms` } as object]} />
);
