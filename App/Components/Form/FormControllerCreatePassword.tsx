import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { FormControllerText } from './FormControllerText';
import { PasswordChecklist } from './PasswordChecklist';
import { findForbiddenCharacter, findPasswordProblem } from './passwordRules';
import { texts } from './texts';
import type { FormFieldProps } from './useFormField';

/**
 * The password field for signing up and for lost passwords. For customers who have logged in, use
 * `FormControllerNewPassword`.
 */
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
        hint={findForbiddenCharacter(text)}
        findProblem={(password) => (password || required ? findPasswordProblem(password) : undefined)}
      />
      <PasswordChecklist typed={text} showsMaxLength />
    </>
  );
}
