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
  /** Called on each keystroke and when the customer leaves the field. */
  onChange: (cents: number | null) => void;
  limits: AmountLimits;
  /** Shown under the field, for example the balance. */
  note?: string;
}

/** Don't store the result: the limits change with the chosen account. */
export const isAmountAllowed = (cents: number | null, limits: AmountLimits): boolean =>
  cents !== null && amountProblem(centsToValue(cents), cents, limits) === undefined;

/** Only shows the error message. The form has to disable its button with `isAmountAllowed`. */
export const AmountField = ({ label, cents, onChange, limits, note }: AmountFieldProps) => (
  <View style={styles.field}>
    <FormControllerAmount
      {...limits}
      label={label}
      defaultValue={cents === null ? undefined : formatAmount(cents)}
      onChangeValue={onChange}
      onBlur={onChange}
      // Check a prefilled amount at once: it may exceed the balance, for example after a change of the account.
      isValueFromRepeatMov={cents !== null}
    />
    {!!note && <ZynText as="label">{note}</ZynText>}
  </View>
);

const styles = StyleSheet.create({ field: { gap: Space.small } });
