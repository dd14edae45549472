export interface SlipCode {
  codeline: string;
  /** The payee's postal account: twelve digits, or only the last eight if the others are zeros. */
  ccPostale: string;
  /** The amount in cents. 0 if the payer decides the amount. */
  importo: number;
  tipologia: string;
}

/** Recognises the code of a payment notice (pagoPA), which the app can't pay. */
export const isPaymentNotice = (text: string): boolean => text.toUpperCase().startsWith('PAGOPA|002');

const isAlphanumeric = (text: string) => /^[a-zA-Z\d]+$/.test(text);

/**
 * Reads the code of a printed slip. Each field follows its length: "18" and the codeline, "12" and the account, "10"
 * and the amount, "3" and the type.
 */
export function readSlipCode(text: string): SlipCode | undefined {
  if (isPaymentNotice(text)) return undefined;
  const account = text.slice(22, 34);
  const isWhole = text.slice(20, 22) === '12' && /^(?!0000)\d{12}$/.test(account);
  const code = {
    codeline: text.slice(2, 20),
    ccPostale: isWhole ? account : account.slice(4),
    importo: parseInt(/^\d+/.exec(text.slice(36, 46))?.[0] ?? '', 10),
    tipologia: text.slice(47, 50),
  };
  const isSlip =
    isAlphanumeric(code.codeline) &&
    /^\d+$/.test(code.ccPostale) &&
    !Number.isNaN(code.importo) &&
    isAlphanumeric(code.tipologia);
  return isSlip ? code : undefined;
}
