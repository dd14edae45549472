import { isZyneraAccount } from '../../../Utils/validation';
import type { IbanVerdict } from '../ExternalAccount/checkExternalIban';
import { texts } from './texts';

const { problems } = texts;

interface Known {
  /** The customer's accounts here. */
  own: (string | null | undefined)[];
  /** Where the instalments are taken from now. */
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

/** What is clear without asking the account's bank: nobody checks foreign ones, and its own accounts the bank knows. */
export function knownVerdict(iban: string): IbanVerdict | undefined {
  if (!isItalian(iban)) return 'NA';
  return isZyneraAccount(iban) ? 'OK' : undefined;
}
