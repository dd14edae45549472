/** The content of the code on a printed slip. */
export interface SlipCode {
  codeline: string;
  /** Twelve digits, or only the last eight if the others are zeros. */
  ccPostale: string;
  /** Cents. 0 if the payer decides the amount. */
  importo: number;
  tipologia: string;
}

/** The code of another kind of bill, which the app can't pay. */
export const isPaymentNotice = (text: string): boolean => text.toUpperCase().startsWith('PAGOPA|002');

const isAlphanumeric = (text: string) => /^[a-zA-Z\d]+$/.test(text);

/**
 * "18" and the codeline, "12" and the account, "10" and the amount, "3" and the type: each field begins with its length.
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
