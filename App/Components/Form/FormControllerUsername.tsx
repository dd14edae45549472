import type { FieldValues } from 'react-hook-form';
import { useDispatch } from 'react-redux';
import { actions } from '../../Store';
import { signupTexts } from '../../Store/texts/signup';
import { ValidationPatterns } from '../../Utils/validation';
import type { ZynInputTextProps } from '../ZynInputText';
import { FormControllerText } from './FormControllerText';
import type { FormFieldProps } from './useFormField';

const { label, error1, error2, error3, error4, error5, error6, error7 } = signupTexts.step4.username;

function findProblem(text: string): string | undefined {
  if (!text || ValidationPatterns.USERNAME.test(text)) return undefined;
  if (/\s/.test(text)) return error4;
  if (text.startsWith('-')) return error5;
  if (text.length < 5) return error6;
  return text.length > 25 ? error7 : error2;
}

interface FormControllerUsernameProps<Values extends FieldValues>
  extends FormFieldProps<Values>, Pick<ZynInputTextProps, 'onSubmitEditing' | 'autoFocus' | 'blurOnSubmit'> {
  /** The customer has a name already: any will do. */
  login?: boolean;
}

export function FormControllerUsername<Values extends FieldValues>({
  login,
  required,
  ...props
}: FormControllerUsernameProps<Values>) {
  const dispatch = useDispatch();
  return (
    <FormControllerText
      {...props}
      label={label}
      hint={login ? undefined : error3}
      longHlpmsg={!login}
      autoCapitalize="none"
      autoComplete="username"
      findProblem={(text) => (required && !text ? error1 : login ? undefined : findProblem(text))}
      onFocusAction={() => dispatch(actions.setApiError({ type: '', message: '' }))}
    />
  );
}
