import { View } from 'react-native';

export function SeparatorLine({ color, height }: { color: string; height?: number }) {
  return <View style={{ width: '100%', height: height || 1, opacity: 0.8, backgroundColor: color }} />;
}
