import { useEffect } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { ApplicationStyles } from '../../Theme';
import { FormControllerOTP } from '../Form/FormControllerOTP';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';

interface CodeFormProps {
  /** How many digits. */
  length: 6 | 8;
  /** Resolves when the code has been judged. */
  onSubmit: (code: string) => Promise<void>;
  onResend?: () => void;
}

/** Takes the code that the customer has got by SMS. */
export function CodeForm({ length, onSubmit, onResend }: CodeFormProps) {
  const { control, handleSubmit, setFocus, setValue } = useForm({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  const { isValid } = useFormState({ control });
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

const styles = StyleSheet.create({ form: { ...ApplicationStyles.column, paddingTop: 24, paddingHorizontal: 20 } });
