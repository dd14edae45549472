import type { FieldValues } from 'react-hook-form';
import { recoveryTexts } from '../../Store/texts/recovery';
import { ValidationPatterns } from '../../Utils/validation';
import { FormControllerText } from './FormControllerText';
import type { FormFieldProps } from './useFormField';

const texts = recoveryTexts.step1.phoneNumber;

interface FormControllerPhoneNumberProps<Values extends FieldValues> extends FormFieldProps<Values> {
  label?: string;
  /** The hint; an empty text for none. */
  helpmsg?: string;
}

/** An Italian mobile number, without the country's prefix. */
export function FormControllerPhoneNumber<Values extends FieldValues>({
  label = texts.label,
  helpmsg = texts.error3,
  required,
  ...props
}: FormControllerPhoneNumberProps<Values>) {
  return (
    <FormControllerText
      {...props}
      label={label}
      hint={helpmsg}
      number
      integer
      digitsNumber={20}
      autoComplete="tel-national"
      findProblem={(text) => {
        if (required && !text) return texts.error1;
        return ValidationPatterns.PHONE_NUMBER.test(text) ? undefined : texts.error2;
      }}
    />
  );
}
