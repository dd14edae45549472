import { Children } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';

/** As wide as a field has to be for "Imp. massimo (€)". */
const LEAST = 170;

/** Two fields side by side. On a narrow phone, or with large letters, one goes under the other. */
export function Pair({ children }: PropsWithChildren) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.pair}>
      {Children.map(children, (field) => (
        <View style={[styles.half, { flexBasis: LEAST * fontScale }]}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.small },
  half: { flexGrow: 1, flexShrink: 1 },
});
