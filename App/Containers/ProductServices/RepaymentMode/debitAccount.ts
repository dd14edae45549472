import { isZyneraAccount } from '../../../Utils/validation';
import type { IbanVerdict } from '../ExternalAccount/checkExternalIban';
import { texts } from './texts';

const { problems } = texts;

interface Known {
  /** The IBANs of the customer's accounts at this bank. */
  own: (string | null | undefined)[];
  /** The IBAN that the instalments are taken from now. */
  debited?: string | null;
}

const isItalian = (iban: string) => iban.startsWith('IT');

/** What is wrong with the account as far as the app can tell. `iban` comes in capitals and without blanks. */
export function debitIbanProblem(iban: string, { own, debited }: Known): string | undefined {
  if (!iban) return problems.noIban;
  if (!isItalian(iban)) return /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/.test(iban) ? undefined : problems.wrongIban;
  if (iban.length !== 27) return problems.wrongIban;
  if (iban === debited?.toUpperCase()) return problems.sameIban;
  return isZyneraAccount(iban) && !own.includes(iban) ? problems.refusedIban : undefined;
}

/** The verdict where the account's bank isn't asked: on foreign accounts, and on accounts at this bank. */
export function knownVerdict(iban: string): IbanVerdict | undefined {
  if (!isItalian(iban)) return 'NA';
  return isZyneraAccount(iban) ? 'OK' : undefined;
}
