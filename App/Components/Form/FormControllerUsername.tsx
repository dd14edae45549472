import type { FieldValues } from 'react-hook-form';
import { useDispatch } from 'react-redux';
import { actions } from '../../Store';
import { ValidationPatterns } from '../../Utils/validation';
import type { ZynInputTextProps } from '../ZynInputText';
import { FormControllerText } from './FormControllerText';
import { texts } from './texts';
import type { FormFieldProps } from './useFormField';

const { username } = texts;

function findProblem(text: string): string | undefined {
  if (!text || ValidationPatterns.USERNAME.test(text)) return undefined;
  if (/\s/.test(text)) return username.blank;
  if (text.startsWith('-')) return username.hyphenFirst;
  if (text.length < 5) return username.tooShort;
  return text.length > 25 ? username.tooLong : username.wrongCharacter;
}

interface FormControllerUsernameProps<Values extends FieldValues>
  extends
    FormFieldProps<Values>,
    Pick<ZynInputTextProps, 'autoFocus' | 'blurOnSubmit' | 'onFocusAction' | 'onBlurAction'> {
  /** For an existing user name, which needn't follow the rules for new ones. */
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
      label={username.label}
      hint={login ? undefined : username.hint}
      longHlpmsg={!login}
      autoCapitalize="none"
      autoComplete="username"
      findProblem={(text) => (required && !text ? username.missing : login ? undefined : findProblem(text))}
      onFocusAction={() => {
        dispatch(actions.setApiError({ type: '', message: '' }));
        props.onFocusAction?.();
      }}
    />
  );
}
