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
  /** Keeps the button disabled even if all fields are valid. */
  disabled?: boolean;
  /** Submits the form. Can resolve with a field whose value the bank refuses, and the error message for it. */
  onSubmit: (values: Values) => void | Promise<void | { field: Path<Values>; message: string }>;
  /** Renders the fields. Pass `submit` to the last field, for the keyboard's return key. */
  children: (control: Control<Values>, submit: () => void) => ReactNode;
}

/** A form with a button below, which is enabled once all fields are valid. */
export function FormPage<Values extends FieldValues>(props: FormPageProps<Values>) {
  const { defaultValues, button, disabled = false, onSubmit, children } = props;
  const { control, handleSubmit, setError } = useForm<Values>({
    mode: 'onChange',
    defaultValues: defaultValues as DefaultValues<Values>,
  });
  const { isValid } = useFormState({ control });
  const isDoubleTap = useDoubleTap('');
  // Move the focus here, because `ZynHeader` does so only when its title changes, and two steps can have the same
  // title.
  useEffect(focusHeading, []);
  const submit = () =>
    void handleSubmit(async (values) => {
      const refused = await onSubmit(values);
      if (!refused) return;
      // Fields hide their error while they have the focus.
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
