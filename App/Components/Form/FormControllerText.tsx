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

/** A text field of a form: it shows its hint while the customer types and its error once the field is left. */
export function FormControllerText<Values extends FieldValues>({
  control,
  name,
  defaultValue,
  isStored,
  required,
  hint,
  findProblem = anythingGoes,
  clean = (text) => text,
  ...look
}: FormControllerTextProps<Values>) {
  const { problem, inputProps } = useFormField(
    { control, name, defaultValue, isStored },
    (text) => findProblem(text) ?? (required && !text ? '' : undefined),
  );
  return (
    <ZynInputText
      {...look}
      {...inputProps}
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
        inputProps.onChangeText(clean(text));
        look.onChangeText?.(clean(text));
      }}
    />
  );
}
