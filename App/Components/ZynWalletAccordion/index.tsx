import { Children } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { Accordion } from '../Accordion';

interface ZynWalletAccordionProps {
  /** The title of the section. Without a title the section is not shown. */
  description?: string;
  /** Set if the last row is an Apple Wallet button, which needs no line above it. */
  containsAppleWalletButton?: boolean;
}

export function ZynWalletAccordion({
  description,
  containsAppleWalletButton,
  children,
}: PropsWithChildren<ZynWalletAccordionProps>) {
  if (!description) return null;
  // `Children.count` also counts null and false, so callers must leave out missing rows.
  const rowWithoutLine = containsAppleWalletButton ? Children.count(children) - 2 : undefined;
  return (
    <View style={styles.section}>
      <Accordion openAtFirst title={description} titleStyle={styles.title}>
        {Children.map(children, (row, index) => (
          <View style={[styles.row, index !== rowWithoutLine && styles.line]}>{row}</View>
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
