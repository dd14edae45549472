import { StyleSheet, View } from 'react-native';
import { FormControllerAmount } from '../../Components/Form/FormControllerAmount';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';
import { amountProblem, centsToValue } from '../../Utils/amountInput';
import type { AmountLimits } from '../../Utils/amountInput';
import { formatAmount } from '../../Utils/amounts';

interface AmountFieldProps {
  label: string;
  cents: number | null;
  /** At each key, and when the field is left. */
  onChange: (cents: number | null) => void;
  limits: AmountLimits;
  /** Under the field: the balance, a credit line. */
  note?: string;
}

/** Whether an amount can be paid. Ask it when it counts, and keep no answer: another account has another balance. */
export const isAmountAllowed = (cents: number | null, limits: AmountLimits): boolean =>
  cents !== null && amountProblem(centsToValue(cents), cents, limits) === undefined;

/** How much is paid. The form keeps the cents, and `isAmountAllowed` says whether they will do. */
export const AmountField = ({ label, cents, onChange, limits, note }: AmountFieldProps) => (
  <View style={styles.field}>
    <FormControllerAmount
      {...limits}
      label={label}
      defaultValue={cents === null ? undefined : formatAmount(cents)}
      onChangeValue={onChange}
      onBlur={onChange}
      // Another account has another balance, and an old payment's amount may be too much by now.
      isValueFromRepeatMov={cents !== null}
    />
    {!!note && <ZynText as="label">{note}</ZynText>}
  </View>
);

const styles = StyleSheet.create({ field: { gap: Space.small } });
