/** IBANs of Italy and San Marino, except for the app's example: "IT89S" and 22 nines. */
const italian = /^(?!IT89S9{22}$)(IT|SM)\d{2}[A-Z]\d{10}[A-Z\d]{12}$/;
const foreign = /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/;
/** IBANs of the State Treasury, which accepts no transfers. */
const treasury = /^IT.{3}0100003245/;

const wrongForm = 'Inserisci un formato corretto';

interface IbanRules {
  /** Accepts only IBANs of Italy and San Marino. */
  onlyItalian?: boolean;
  /** The customer's own accounts, which are refused. */
  own?: (string | null | undefined)[];
}

/** The error message for a payee's IBAN. The check digits aren't checked here: the bank does that. */
export function payeeIbanProblem(text: string, { onlyItalian, own = [] }: IbanRules = {}): string | undefined {
  const iban = text.toUpperCase();
  if (!/^(IT|SM)/.test(iban)) {
    if (!foreign.test(iban)) return wrongForm;
    return onlyItalian ? 'Puoi inserire solo IBAN italiani' : undefined;
  }
  if (!italian.test(iban)) return wrongForm;
  if (treasury.test(iban)) return 'Non è possibile inviare bonifici su questo IBAN';
  return own.some((one) => one?.toUpperCase() === iban)
    ? 'Per effettuare un trasferimento tra conti Zynera utilizza il servizio di giroconto'
    : undefined;
}

/**
 * Account numbers outside the SEPA area have many formats. Refuses "." and "..": the number becomes a part of a
 * request's path.
 */
export const accountNumberProblem = (text: string): string | undefined =>
  /^(?!\.{1,2}$)[a-zA-Z\d.,()/'&-]+$/.test(text) ? undefined : wrongForm;
