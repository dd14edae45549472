import { checkIbanWithRegex, getInfoIbanSepa, isZyneraAccount } from '../../../Utils/validation';
import { texts } from './texts';

const { problems } = texts;

/** San Marino's IBANs count as domestic. */
export const isForeign = (iban: string): boolean => !/^(IT|SM)/.test(iban);

/** Recognises accounts of the State Treasury by their bank and branch codes. */
function isTreasury(iban: string): boolean {
  const { abiCode, cabCode } = getInfoIbanSepa(iban);
  return abiCode === '01000' && cabCode === '03245';
}

/**
 * The error text for an IBAN that can't be linked to a deposit account. Undefined if this check, which doesn't ask the
 * bank, finds no problem.
 */
export function linkedIbanProblem(iban: string, current: string): string | undefined {
  if (!checkIbanWithRegex(iban)) return problems.wrongForm;
  if (isTreasury(iban)) return problems.treasury;
  if (iban === current.toUpperCase()) return problems.isSame;
  // The customer's own accounts at this bank are in the list of choices, so the field refuses accounts at this bank.
  return isZyneraAccount(iban) ? problems.isOurs : undefined;
}
