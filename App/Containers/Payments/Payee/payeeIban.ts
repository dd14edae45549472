/** All nines is what customers are shown as an example. */
const italian = /^(?!IT89S9{22}$)(IT|SM)\d{2}[A-Z]\d{10}[A-Z\d]{12}$/;
const foreign = /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/;
/** Of the State Treasury, which takes no transfers. */
const treasury = /^IT.{3}0100003245/;

const wrongForm = 'Inserisci un formato corretto';

interface IbanRules {
  /** San Marino's are as good. */
  onlyItalian?: boolean;
  /** The customer's own accounts, where money gets there by another way. */
  own?: (string | null | undefined)[];
}

/** What is wrong with the IBAN of a payee. Its check digits are the bank's to judge. */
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

/** Accounts out of the SEPA area have numbers of many kinds. One of dots alone would lead to another address. */
export const accountNumberProblem = (text: string): string | undefined =>
  /^(?!\.{1,2}$)[a-zA-Z\d.,()/'&-]+$/.test(text) ? undefined : wrongForm;
