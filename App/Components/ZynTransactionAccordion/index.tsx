import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, Text, View } from 'react-native';
import { font, Palette } from '../../Theme';
import { printDate } from '../../Utils/dates';
import { ZynIcon } from '../ZynIcon';
import { ZynPriceTag } from '../ZynPriceTag';

interface ZynTransactionAccordionProps {
  description?: string;
  date?: number;
  /** Cents. */
  amount?: number;
}

/** A movement that shows its date and amount when it is opened. */
export function ZynTransactionAccordion({ description, date, amount }: ZynTransactionAccordionProps) {
  const [open, setOpen] = useState(false);
  if (description === '') return null;

  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!open);
  };
  return (
    <Pressable role="button" aria-expanded={open} onPress={toggle} style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.title}>{description}</Text>
        <View style={open && styles.turned}>
          <ZynIcon name="icon-arrow-down" color={Palette.iconArrowDown.color} />
        </View>
      </View>
      {open && (
        <View style={[styles.line, styles.detail]}>
          <Text style={styles.date}>{printDate(date)}</Text>
          <ZynPriceTag
            amount={amount}
            firstType="medium"
            secondType="small"
            firstStyle={styles.amount}
            secondStyle={styles.cents}
          />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: Palette.line.main },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 44 },
  title: { ...font('SemiBold', 14, 24), maxWidth: '75%', color: Palette.text.color },
  turned: { transform: [{ scaleY: -1 }] },
  detail: { minHeight: 0, marginBottom: 8 },
  date: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  amount: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  cents: { ...font('Regular', 12, 20), color: Palette.text.main },
});
