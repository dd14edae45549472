import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import type { Control, DefaultValues, FieldValues, Path } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';
import { ApplicationStyles, Space } from '../../Theme';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { focusHeading } from '../headingFocus';
import { useDoubleTap } from '../useDoubleTap';

interface FormPageProps<Values extends FieldValues> {
  defaultValues: Values;
  button: string;
  /** Something besides the fields is still missing. */
  disabled?: boolean;
  /** May give back a field that the bank doesn't take, with the reason. */
  onSubmit: (values: Values) => void | Promise<void | { field: Path<Values>; message: string }>;
  /** The fields; `submit` is for the keyboard's own button. */
  children: (control: Control<Values>, submit: () => void) => ReactNode;
}

/** The fields of one step, and the button that goes on once they are right. */
export function FormPage<Values extends FieldValues>(props: FormPageProps<Values>) {
  const { defaultValues, button, disabled = false, onSubmit, children } = props;
  const { control, handleSubmit, setError } = useForm<Values>({
    mode: 'onChange',
    defaultValues: defaultValues as DefaultValues<Values>,
  });
  const { isValid } = useFormState({ control });
  const isDoubleTap = useDoubleTap('');
  // The step before may have had the same title.
  useEffect(focusHeading, []);
  const submit = () =>
    void handleSubmit(async (values) => {
      const refused = await onSubmit(values);
      if (!refused) return;
      // A field shows what is wrong with it once nobody types in it.
      Keyboard.dismiss();
      setError(refused.field, { message: refused.message });
    })();
  return (
    <ZynContainer
      style={styles.form}
      bottomElement={
        <ZynButton
          buttonType="primary"
          text={button}
          disabled={disabled || !isValid}
          onPress={(event) => isDoubleTap(event) || submit()}
        />
      }
    >
      {children(control, submit)}
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  form: { ...ApplicationStyles.column, paddingTop: Space.huge, paddingHorizontal: Space.page },
});
