import type { FieldValues } from 'react-hook-form';
import { ZynInputText } from '../ZynInputText';
import type { ZynInputTextProps } from '../ZynInputText';
import { useFormField } from './useFormField';
import type { FindProblem, FormFieldProps } from './useFormField';

type TextInputProps = Omit<ZynInputTextProps, 'value' | 'error' | 'helpmsg' | 'ref'>;

interface FormControllerTextProps<Values extends FieldValues> extends FormFieldProps<Values>, TextInputProps {
  hint?: string;
  findProblem?: FindProblem;
  /** Normalises each typed or pasted text, for example by removing spaces. */
  clean?: (text: string) => string;
}

const acceptAnything = () => undefined;

/**
 * Shortens a text to the maximum length. A field that is already full keeps its old text: otherwise a character typed
 * in the middle would push out the last one.
 */
function limitLength(text: string, oldText: string, maxLength = Infinity): string {
  if (text.length <= maxLength) return text;
  return oldText.length === maxLength ? oldText : text.slice(0, maxLength);
}

/** A text field of a form. Shows `hint` while the customer types, and the error after the customer leaves the field. */
export function FormControllerText<Values extends FieldValues>({
  control,
  name,
  defaultValue,
  isStored,
  required,
  hint,
  findProblem = acceptAnything,
  clean,
  ...textInputProps
}: FormControllerTextProps<Values>) {
  const { problem, inputProps } = useFormField(
    { control, name, defaultValue, isStored },
    (text) => findProblem(text) ?? (required && !text ? '' : undefined),
  );
  const cleaned = (text: string) =>
    clean ? limitLength(clean(text), inputProps.value, textInputProps.digitsNumber) : text;
  return (
    <ZynInputText
      {...textInputProps}
      {...inputProps}
      // Pasted codes can contain spaces that `clean` removes: apply the maximum length only after that, in `cleaned`.
      digitsNumber={clean ? undefined : textInputProps.digitsNumber}
      helpmsg={problem ?? hint}
      onFocusAction={() => {
        inputProps.onFocusAction();
        textInputProps.onFocusAction?.();
      }}
      onBlurAction={() => {
        inputProps.onBlurAction();
        textInputProps.onBlurAction?.();
      }}
      onChangeText={(text) => {
        inputProps.onChangeText(cleaned(text));
        textInputProps.onChangeText?.(cleaned(text));
      }}
    />
  );
}
