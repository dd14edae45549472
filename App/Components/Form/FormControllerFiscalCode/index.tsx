import { useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { useWindowDimensions } from 'react-native';
import { ValidationPatterns } from '../../../Utils/validation';
import { TextLink } from '../../TextLink';
import { FormControllerText } from '../FormControllerText';
import { texts } from '../texts';
import type { FormFieldProps } from '../useFormField';
import { useFiscalCodeCheck } from './useFiscalCodeCheck';

const { fiscalCode } = texts;
const forBeneficiary = {
  missing: 'Il campo Codice fiscale/Partita iva non è stato valorizzato.',
  wrong: 'Il valore inserito nel campo Codice fiscale/Partita iva non è corretto.',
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
  /**
   * The button waits already. A code that stands there from the beginning is checked at once: nobody would guess that it
   * has to be touched.
   */
  isUnchecked?: boolean;
  /** The address book's own messages. */
  isBeneficiario?: boolean;
  /** What to say of a code that has not the form of one. */
  wrongText?: string;
  /** Shows the loader while the bank checks. */
  loading?: boolean;
}

export function FormControllerFiscalCode<Values extends FieldValues>({
  label = fiscalCode.label,
  contextBonifico,
  apiCheck,
  setButtonCheck,
  isUnchecked = false,
  isBeneficiario,
  wrongText,
  loading = true,
  required,
  ...field
}: FormControllerFiscalCodeProps<Values>) {
  const code: string = useWatch({ control: field.control, name: field.name }) ?? '';
  const { fontScale } = useWindowDimensions();
  const { refused, hasFailed, forget, release, check } = useFiscalCodeCheck({ loading, setButtonCheck });
  const isWhole = code.length === 11 || code.length === 16;
  const [isGiven] = useState(code !== '');
  const checkGiven = useEffectEvent(() => {
    if (!apiCheck || !isUnchecked || !isWhole) return;
    forget();
    void check(code);
  });
  useEffect(() => checkGiven(), []);
  const pattern = contextBonifico ? patterns[contextBonifico] : ValidationPatterns.FISCAL_CODE;
  const { missing, wrong } = isBeneficiario ? forBeneficiary : { ...fiscalCode, wrong: wrongText ?? fiscalCode.wrong };
  return (
    <>
      <FormControllerText
        {...field}
        isStored={field.isStored || (isGiven && isUnchecked)}
        label={label}
        hint={fiscalCode.hint}
        longHlpmsg
        digitsNumber={16}
        autoCapitalize="characters"
        // Large letters need all the room.
        textStyle={{ letterSpacing: fontScale > 1 ? 0 : 5 }}
        clean={(text) => text.replace(/\s/g, '')}
        findProblem={(text) => {
          if (!text) return required ? missing : undefined;
          if (!pattern.test(text)) return wrong;
          if (refused) return isBeneficiario ? wrong : 'Il valore inserito nel campo Codice fiscale non è corretto';
          return undefined;
        }}
        onFocusAction={forget}
        onBlurAction={() => {
          if (apiCheck && isWhole) void check(code);
          else if (!code && !required) release();
        }}
      />
      {/* Nobody would guess that the button waits until the field has been touched again. */}
      {hasFailed && <TextLink text="Controlla di nuovo il codice" onPress={() => void check(code)} />}
    </>
  );
}
