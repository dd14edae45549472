import { Children } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';

/** Width in points that a field needs to show its label "Imp. massimo (€)". */
const MIN_FIELD_WIDTH = 170;

/** Two fields side by side. On a narrow phone or with large text, the second field moves below the first. */
export function Pair({ children }: PropsWithChildren) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.pair}>
      {Children.map(children, (field) => (
        <View style={[styles.half, { flexBasis: MIN_FIELD_WIDTH * fontScale }]}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.small },
  half: { flexGrow: 1, flexShrink: 1 },
});
