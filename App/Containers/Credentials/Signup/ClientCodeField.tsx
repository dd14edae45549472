import { useWatch } from 'react-hook-form';
import type { Control } from 'react-hook-form';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { withoutBlanks } from '../../../Utils/text';
import { ValidationPatterns } from '../../../Utils/validation';
import { texts } from './texts';

const { label, missing, notDigits, wrong } = texts.clientCode;

function findProblem(code: string): string | undefined {
  if (!code) return missing;
  if (/\D/.test(code)) return notDigits;
  return ValidationPatterns.CLIENT_CODE.test(code) ? undefined : wrong;
}

interface ClientCodeFieldProps {
  control: Control<{ clientCode: string }>;
  onSubmitEditing: () => void;
}

export function ClientCodeField({ control, onSubmitEditing }: ClientCodeFieldProps) {
  const code = useWatch({ control, name: 'clientCode' });
  return (
    <FormControllerText
      control={control}
      name="clientCode"
      label={label}
      number
      integer
      digitsNumber={17}
      // Shown while the customer is still typing: more digits can't correct a code that contains a letter.
      hint={/\D/.test(code) ? notDigits : undefined}
      findProblem={findProblem}
      clean={withoutBlanks}
      textStyle={{ letterSpacing: 2 }}
      onSubmitEditing={onSubmitEditing}
    />
  );
}
