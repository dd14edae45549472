import { useEffect } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { ApplicationStyles, Space } from '../../Theme';
import { FormControllerOTP } from '../Form/FormControllerOTP';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynText } from '../ZynText';

interface CodeFormProps {
  /** How many digits. */
  length: 6 | 8;
  /** Where the bank has sent it, if it says so. */
  phoneNumber?: string | null;
  /** Resolves when the code has been judged. */
  onSubmit: (code: string) => Promise<void>;
  onResend?: () => void;
}

/** Enough for its owner to know it, and for nobody else. */
const endOf = (phoneNumber = '') => phoneNumber.replace(/\D/g, '').slice(-4);

/** Takes the code that the customer has got by SMS. */
export function CodeForm({ length, phoneNumber, onSubmit, onResend }: CodeFormProps) {
  const { control, handleSubmit, setFocus, setValue } = useForm({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  const { isValid } = useFormState({ control });
  const end = endOf(phoneNumber ?? undefined);
  const submit = handleSubmit(async ({ confirmationCode }) => {
    await onSubmit(confirmationCode);
    // Whoever still sees this has another try.
    setValue('confirmationCode', '', { shouldValidate: true });
    setFocus('confirmationCode');
  });
  // The phone offers the code from the SMS to a field that has the focus.
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  return (
    <ZynContainer
      style={styles.form}
      bottomElement={
        <ZynButton buttonType="primary" text="Conferma" disabled={!isValid} onPress={() => void submit()} />
      }
    >
      <ZynText style={styles.text}>
        {`Ti abbiamo mandato un SMS con il codice ${end ? `al numero che finisce con ${end}` : 'sul cellulare'}. Se non arriva torna indietro: te ne mandiamo un altro.`}
      </ZynText>
      <FormControllerOTP
        control={control}
        name="confirmationCode"
        cellCount={length}
        onPressResend={onResend}
        onSubmitEditing={() => void submit()}
      />
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  form: { ...ApplicationStyles.column, paddingTop: Space.huge, paddingHorizontal: Space.page },
  text: { marginBottom: Space.large },
});
