import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';

interface StreetAndNumberProps {
  /** The two fields. */
  children: [street: ReactNode, number: ReactNode];
}

/** A street and its number share a line; with large letters each has one of its own. */
export function StreetAndNumber({ children: [street, number] }: StreetAndNumberProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.fields}>
      <View style={[styles.street, { minWidth: 130 * fontScale }]}>{street}</View>
      {/* As wide as "N. civico" needs. */}
      <View style={[styles.number, { minWidth: 80 * fontScale }]}>{number}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.large },
  street: { flex: 7 },
  number: { flex: 3 },
});
