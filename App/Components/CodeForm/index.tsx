import { useEffect, useRef } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { actions } from '../../Store';
import { ApplicationStyles, Space } from '../../Theme';
import { FormControllerOTP, REFUSED_CODE } from '../Form/FormControllerOTP';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { CodeSent } from './CodeSent';

interface CodeFormProps {
  length: 6 | 8;
  /** The number to which the bank has sent the code; null or undefined if the bank doesn't name it. */
  phoneNumber?: string | null;
  /**
   * Checks the code from the SMS. Resolves with an error message if the bank has refused the code. After any other
   * failure the code stays in the field, so that the customer can send it again.
   */
  onSubmit: (code: string) => Promise<string | void>;
  onResend?: () => void;
}

export function CodeForm({ length, phoneNumber, onSubmit, onResend }: CodeFormProps) {
  const dispatch = useDispatch();
  const { control, handleSubmit, setFocus, setValue } = useForm({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  const { isValid } = useFormState({ control });
  const isChecking = useRef(false);
  const checkCode = async ({ confirmationCode }: { confirmationCode: string }) => {
    const refusal = await onSubmit(confirmationCode);
    if (!refusal) return;
    dispatch(actions.setApiError({ type: REFUSED_CODE, message: refusal }));
    setValue('confirmationCode', '', { shouldValidate: true });
    setFocus('confirmationCode');
  };
  const submit = async () => {
    // A second press would empty the field while the bank still checks the code.
    if (isChecking.current) return;
    isChecking.current = true;
    await handleSubmit(checkCode)().finally(() => {
      isChecking.current = false;
    });
  };
  // The store keeps the error about a refused code: clear it on unmount, or the next code field would show it.
  useEffect(() => () => void dispatch(actions.setApiError({ type: '', message: '' })), [dispatch]);
  // Phones offer the code from the SMS only to the focused field.
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  return (
    <ZynContainer
      style={styles.form}
      bottomElement={
        <ZynButton buttonType="primary" text="Conferma" disabled={!isValid} onPress={() => void submit()} />
      }
    >
      <CodeSent phoneNumber={phoneNumber} canResend={onResend !== undefined} />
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
});
