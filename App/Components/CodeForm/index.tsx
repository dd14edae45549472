import { useEffect } from 'react';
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
  /** How many digits. */
  length: 6 | 8;
  /** Where the bank has sent it, if it says so. */
  phoneNumber?: string | null;
  /** Resolves when the code has been judged: with what is wrong with it, where it can be typed again. */
  onSubmit: (code: string) => Promise<string | void>;
  onResend?: () => void;
}

/** Takes the code that the customer has got by SMS. */
export function CodeForm({ length, phoneNumber, onSubmit, onResend }: CodeFormProps) {
  const dispatch = useDispatch();
  const { control, handleSubmit, setFocus, setValue } = useForm({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  const { isValid } = useFormState({ control });
  const submit = handleSubmit(async ({ confirmationCode }) => {
    const problem = await onSubmit(confirmationCode);
    if (problem) dispatch(actions.setApiError({ type: REFUSED_CODE, message: problem }));
    // Whoever still sees this has another try.
    setValue('confirmationCode', '', { shouldValidate: true });
    setFocus('confirmationCode');
  });
  // It stands in the store, where the next field for codes would find it.
  useEffect(() => () => void dispatch(actions.setApiError({ type: '', message: '' })), [dispatch]);
  // The phone offers the code from the SMS to a field that has the focus.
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
