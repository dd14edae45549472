import { View } from 'react-native';
import type { ViewProps } from 'react-native';

/**
 * Keeps texts together for phones' screen readers. Phones drop a plain `View`, and where two labelled values stand side
 * by side, the screen reader would then read out both labels before the values.
 */
export const ReadTogether = (props: ViewProps) => <View collapsable={false} {...props} />;
