import type { FieldValues } from 'react-hook-form';
import { ZynInputText } from '../ZynInputText';
import type { ZynInputTextProps } from '../ZynInputText';
import { useFormField } from './useFormField';
import type { FindProblem, FormFieldProps } from './useFormField';

type Look = Omit<ZynInputTextProps, 'value' | 'error' | 'helpmsg' | 'ref'>;

interface FormControllerTextProps<Values extends FieldValues> extends FormFieldProps<Values>, Look {
  /** Shown while the customer types. */
  hint?: string;
  findProblem?: FindProblem;
  /** What is kept of a typed text. */
  clean?: (text: string) => string;
}

const anythingGoes = () => undefined;

/** No longer than the field takes. Where it is full already, nothing gets in and pushes the end out. */
function fit(text: string, before: string, most = Infinity): string {
  if (text.length <= most) return text;
  return before.length === most ? before : text.slice(0, most);
}

/** A text field of a form: it shows its hint while the customer types and its error once the field is left. */
export function FormControllerText<Values extends FieldValues>({
  control,
  name,
  defaultValue,
  isStored,
  required,
  hint,
  findProblem = anythingGoes,
  clean,
  ...look
}: FormControllerTextProps<Values>) {
  const { problem, inputProps } = useFormField(
    { control, name, defaultValue, isStored },
    (text) => findProblem(text) ?? (required && !text ? '' : undefined),
  );
  const keep = (text: string) => (clean ? fit(clean(text), inputProps.value, look.digitsNumber) : text);
  return (
    <ZynInputText
      {...look}
      {...inputProps}
      // A code is pasted with the blanks that make it readable: only what is kept of it counts.
      digitsNumber={clean ? undefined : look.digitsNumber}
      helpmsg={problem ?? hint}
      onFocusAction={() => {
        inputProps.onFocusAction();
        look.onFocusAction?.();
      }}
      onBlurAction={() => {
        inputProps.onBlurAction();
        look.onBlurAction?.();
      }}
      onChangeText={(text) => {
        inputProps.onChangeText(keep(text));
        look.onChangeText?.(keep(text));
      }}
    />
  );
}
