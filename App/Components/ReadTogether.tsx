import { View } from 'react-native';
import type { ViewProps } from 'react-native';

/**
 * Keeps texts together for phones' screen readers. Phones drop a plain `View`. Where two labelled values stand side by
 * side, they would then read out both labels before the values.
 */
export const ReadTogether = (props: ViewProps) => <View collapsable={false} {...props} />;
