import { Children } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { Accordion } from '../Accordion';

interface ZynWalletAccordionProps {
  /** Without a title there is nothing. */
  description?: string;
  /** The last row is a button of its own look: no line above it. */
  containsAppleWalletButton?: boolean;
}

/** A card's phone wallets, to be seen at first. */
export function ZynWalletAccordion({
  description,
  containsAppleWalletButton,
  children,
}: PropsWithChildren<ZynWalletAccordionProps>) {
  if (!description) return null;
  // A row that is left out keeps its place in the count.
  const lastLined = containsAppleWalletButton ? Children.count(children) - 2 : undefined;
  return (
    <View style={styles.section}>
      <Accordion openAtFirst title={description} titleStyle={styles.title}>
        {Children.map(children, (row, index) => (
          <View style={[styles.row, index !== lastLined && styles.line]}>{row}</View>
        ))}
      </Accordion>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: Space.page },
  title: font('SemiBold', 16, 24),
  row: { paddingVertical: Space.small },
  line: { borderBottomWidth: 1, borderBottomColor: Palette.line.main },
});
