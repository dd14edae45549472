import { isZyneraAccount } from '../../../Utils/validation';
import type { IbanVerdict } from '../ExternalAccount/checkExternalIban';
import { texts } from './texts';

const { problems } = texts;

interface KnownIbans {
  /** The IBANs of the customer's accounts at this bank. */
  own: (string | null | undefined)[];
  /** The IBAN from which the instalments are debited now. */
  debited?: string | null;
}

const isItalian = (iban: string) => iban.startsWith('IT');

/** The error for an IBAN that the app refuses without asking a bank. `iban` must be in capitals and without spaces. */
export function debitIbanProblem(iban: string, { own, debited }: KnownIbans): string | undefined {
  if (!iban) return problems.noIban;
  if (!isItalian(iban)) return /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/.test(iban) ? undefined : problems.wrongIban;
  if (iban.length !== 27) return problems.wrongIban;
  if (iban === debited?.toUpperCase()) return problems.sameIban;
  return isZyneraAccount(iban) && !own.includes(iban) ? problems.refusedIban : undefined;
}

/**
 * The result for accounts that need no check at another bank: "NA" for foreign accounts, "OK" for accounts at this
 * bank. Undefined: `checkExternalIban` must ask the account's bank.
 */
export function knownVerdict(iban: string): IbanVerdict | undefined {
  if (!isItalian(iban)) return 'NA';
  return isZyneraAccount(iban) ? 'OK' : undefined;
}
