import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { signupTexts } from '../../Store/texts/signup';
import { FormControllerText } from './FormControllerText';
import { PasswordChecklist } from './PasswordChecklist';
import { findPasswordProblem } from './passwordRules';
import type { FormFieldProps } from './useFormField';

const { label, error1, error2, error3, error4, error5 } = signupTexts.step4.password;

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
        label={label}
        secure
        passwordInput
        autoComplete="new-password"
        findProblem={(password) => (password || required ? findPasswordProblem(password) : undefined)}
      />
      <PasswordChecklist
        rows={[
          [error1, text.length >= 8],
          [error2, /\d/.test(text)],
          [error3, /[A-Z]/.test(text)],
          [error5, /[a-z]/.test(text)],
          [error4, text.length <= 25],
        ]}
      />
    </>
  );
}
