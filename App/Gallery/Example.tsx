import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ZynText } from '../Components/ZynText';
import { Space } from '../Theme';

interface ExampleProps {
  title: string;
  style?: StyleProp<ViewStyle>;
}

export function Example({ title, style, children }: PropsWithChildren<ExampleProps>) {
  return (
    <View style={styles.example}>
      <ZynText as="caption" style={styles.title}>
        {title}
      </ZynText>
      <View style={style}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  example: { marginBottom: 28 },
  title: { marginBottom: Space.small },
});
