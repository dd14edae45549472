import { checkIbanWithRegex, getInfoIbanSepa, isZyneraAccount } from '../../../Utils/validation';
import { texts } from './texts';

const { problems } = texts;

/** San Marino's accounts are as near as Italian ones. */
export const isForeign = (iban: string): boolean => !/^(IT|SM)/.test(iban);

/** Of the State Treasury, under any country's name. */
function isTreasury(iban: string): boolean {
  const { abiCode, cabCode } = getInfoIbanSepa(iban);
  return abiCode === '01000' && cabCode === '03245';
}

/** What the phone itself finds wrong with an account that a deposit account is to belong to. */
export function linkedIbanProblem(iban: string, current: string): string | undefined {
  if (!checkIbanWithRegex(iban)) return problems.wrongForm;
  if (isTreasury(iban)) return problems.treasury;
  if (iban === current.toUpperCase()) return problems.isSame;
  // The customer's own ones are offered, and need no typing.
  return isZyneraAccount(iban) ? problems.isOurs : undefined;
}
