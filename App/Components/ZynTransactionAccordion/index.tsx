import { StyleSheet, View } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { printDate } from '../../Utils/dates';
import { Accordion } from '../Accordion';
import { ZynPriceTag } from '../ZynPriceTag';
import { ZynText } from '../ZynText';

interface ZynTransactionAccordionProps {
  description?: string;
  date?: number;
  /** The amount in cents. */
  amount?: number;
}

export function ZynTransactionAccordion({ description, date, amount }: ZynTransactionAccordionProps) {
  if (description === '') return null;
  return (
    <View style={styles.row}>
      <Accordion title={description} pressedAsWhole>
        <View style={styles.detail}>
          <ZynText as="caption">{printDate(date)}</ZynText>
          <ZynPriceTag
            amount={amount}
            firstType="medium"
            secondType="small"
            firstStyle={styles.amount}
            secondStyle={styles.cents}
          />
        </View>
      </Accordion>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: Palette.line.main },
  detail: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: Space.small,
    marginBottom: Space.small,
  },
  amount: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  cents: { ...font('Regular', 12, 20), color: Palette.text.main },
});
