import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { font, Palette } from '../Theme';

interface ExampleProps {
  title: string;
  style?: StyleProp<ViewStyle>;
}

/** One state of a component, with its name. */
export function Example({ title, style, children }: PropsWithChildren<ExampleProps>) {
  return (
    <View style={styles.example}>
      <Text style={styles.title}>{title}</Text>
      <View style={style}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  example: { marginBottom: 28 },
  title: { ...font('Regular', 12, 20), marginBottom: 8, color: Palette.text.secondary },
});
