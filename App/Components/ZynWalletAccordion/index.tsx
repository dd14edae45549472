import { Children, useState } from 'react';
import type { PropsWithChildren } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, Text, View } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';

interface ZynWalletAccordionProps {
  /** Without a title there is nothing. */
  description?: string;
  /** The last row is a button of its own look: no line above it. */
  containsAppleWalletButton?: boolean;
}

/** A section that can be folded, open at first. */
export function ZynWalletAccordion({
  description,
  containsAppleWalletButton,
  children,
}: PropsWithChildren<ZynWalletAccordionProps>) {
  const [open, setOpen] = useState(true);
  if (!description) return null;

  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.create(200, 'easeInEaseOut', 'opacity'));
    setOpen(!open);
  };
  // A row that is left out keeps its place in the count.
  const lastLined = containsAppleWalletButton ? Children.count(children) - 2 : undefined;
  return (
    <View>
      <Pressable role="button" aria-expanded={open} onPress={toggle} style={styles.header}>
        <Text style={styles.title}>{description}</Text>
        <View style={open && styles.turned}>
          <ZynIcon name="icon-arrow-down" color={Palette.iconArrowDown.color} />
        </View>
      </Pressable>
      <View style={styles.rows}>
        {open &&
          Children.map(children, (row, index) => (
            <View style={[styles.row, index !== lastLined && styles.line]}>{row}</View>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, gap: 8 },
  title: { ...font('SemiBold', 16, 24), flexShrink: 1, color: Palette.text.color },
  turned: { transform: [{ scaleY: -1 }] },
  rows: { marginBottom: 20 },
  row: { paddingVertical: 8 },
  line: { borderBottomWidth: 1, borderBottomColor: Palette.line.main },
});
