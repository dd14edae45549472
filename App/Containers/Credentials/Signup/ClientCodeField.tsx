import { useWatch } from 'react-hook-form';
import type { Control } from 'react-hook-form';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { signupTexts } from '../../../Store/texts/signup';
import { ValidationPatterns } from '../../../Utils/validation';

const { label, error1, error2, error3 } = signupTexts.step2.clientCode;

function findProblem(code: string): string | undefined {
  if (!code) return error1;
  if (/\D/.test(code)) return error2;
  return ValidationPatterns.CLIENT_CODE.test(code) ? undefined : error3;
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
      // Said at once: it won't come right by typing on.
      hint={/\D/.test(code) ? error2 : undefined}
      findProblem={findProblem}
      clean={(text) => text.replace(/\s/g, '')}
      textStyle={{ letterSpacing: 2 }}
      onSubmitEditing={onSubmitEditing}
    />
  );
}
