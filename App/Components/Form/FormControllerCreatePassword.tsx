import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { FormControllerText } from './FormControllerText';
import { PasswordChecklist } from './PasswordChecklist';
import { findForbiddenSign, findPasswordProblem } from './passwordRules';
import { texts } from './texts';
import type { FormFieldProps } from './useFormField';

/** The password that a new customer chooses. */
export function FormControllerCreatePassword<Values extends FieldValues>({
  required,
  ...field
}: FormFieldProps<Values>) {
  const text: string = useWatch({ control: field.control, name: field.name }) ?? '';
  return (
    <>
      <FormControllerText
        {...field}
        label={texts.password.create}
        secure
        passwordInput
        autoComplete="new-password"
        hint={findForbiddenSign(text)}
        findProblem={(password) => (password || required ? findPasswordProblem(password) : undefined)}
      />
      <PasswordChecklist typed={text} hasLongest />
    </>
  );
}
