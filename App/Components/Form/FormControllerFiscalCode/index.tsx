import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { signupTexts } from '../../../Store/texts/signup';
import { ValidationPatterns } from '../../../Utils/validation';
import { FormControllerText } from '../FormControllerText';
import type { FormFieldProps } from '../useFormField';
import { useFiscalCodeCheck } from './useFiscalCodeCheck';

const texts = signupTexts.step2.fiscalCode;
const forBeneficiary = {
  error1: 'Il campo Codice fiscale/Partita iva non è stato valorizzato.',
  error2: 'Il valore inserito nel campo Codice fiscale/Partita iva non è corretto.',
};

/** Persons have a code of 16 characters, companies a number of 11 digits. */
const patterns = {
  condominio: ValidationPatterns.FISCAL_CODE_CONDOMINIO,
  amministratore: ValidationPatterns.FISCAL_CODE_ONLY,
  fruitore: ValidationPatterns.FISCAL_CODE_ONLY,
};

interface FormControllerFiscalCodeProps<Values extends FieldValues> extends FormFieldProps<Values> {
  label?: string;
  /** Whose code it is, in a transfer with tax relief. */
  contextBonifico?: keyof typeof patterns;
  /** The bank checks the code when the field is left. */
  apiCheck?: boolean;
  /** With `apiCheck`: told `true` while the screen's button must wait for an accepted code. */
  setButtonCheck?: (blocked: boolean) => void;
  /** The address book's own messages. */
  isBeneficiario?: boolean;
  /** Shows the loader while the bank checks. */
  loading?: boolean;
}

export function FormControllerFiscalCode<Values extends FieldValues>({
  label = texts.label,
  contextBonifico,
  apiCheck,
  setButtonCheck,
  isBeneficiario,
  loading = true,
  required,
  ...field
}: FormControllerFiscalCodeProps<Values>) {
  const code: string = useWatch({ control: field.control, name: field.name }) ?? '';
  const { refused, forget, check } = useFiscalCodeCheck({ loading, setButtonCheck });
  const pattern = contextBonifico ? patterns[contextBonifico] : ValidationPatterns.FISCAL_CODE;
  const { error1, error2 } = isBeneficiario ? forBeneficiary : texts;
  return (
    <FormControllerText
      {...field}
      label={label}
      hint={texts.error3}
      longHlpmsg
      digitsNumber={16}
      autoCapitalize="characters"
      textStyle={{ letterSpacing: 5 }}
      clean={(text) => text.replace(/\s/g, '')}
      findProblem={(text) => {
        if (!text) return required ? error1 : undefined;
        if (!pattern.test(text)) return error2;
        if (refused) return isBeneficiario ? error2 : 'Il valore inserito nel campo Codice fiscale non è corretto';
        return undefined;
      }}
      onFocusAction={forget}
      onBlurAction={() => {
        if (apiCheck && (code.length === 11 || code.length === 16)) void check(code);
      }}
    />
  );
}
