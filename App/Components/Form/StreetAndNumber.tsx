import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';

interface StreetAndNumberProps {
  children: [street: ReactNode, number: ReactNode];
}

/** Puts the fields for street and house number on one line, or on two lines with large letters. */
export function StreetAndNumber({ children: [street, number] }: StreetAndNumberProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.fields}>
      <View style={[styles.street, { minWidth: 130 * fontScale }]}>{street}</View>
      {/* Wide enough for the label "N. civico". */}
      <View style={[styles.number, { minWidth: 80 * fontScale }]}>{number}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.large },
  street: { flex: 7 },
  number: { flex: 3 },
});
