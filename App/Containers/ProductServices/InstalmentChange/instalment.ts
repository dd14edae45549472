import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { formatEuros } from '../../../Utils/amounts';
import { addDays, changeAvailable, getNextChangeDate } from '../../../Utils/dates';
import type { CardClaim, CardInstalments, FlexibleRules } from './rateModify';

/** The least and the most that the bank offers, or an amount between them. */
export type InstalmentKind = 'M' | 'N' | 'P';

type Amount = number | string | null | undefined;

/** Cents, as the bank has them: some come as text, and go back as they came. */
export type Bounds = [least: Amount, most: Amount];

export interface InstalmentChoice {
  kind: InstalmentKind | null;
  /** What the customer has typed, in cents. */
  typed: number | null;
}

/** The bounds themselves are cards of their own. */
const isBetween = (typed: number | null, [least, most]: Bounds): boolean =>
  typed !== null && Number(least) < typed && typed < Number(most);

/** The new instalment; nothing while there is none that can be asked for. */
export function chosenInstalment({ kind, typed }: InstalmentChoice, bounds: Bounds): number | string | undefined {
  const chosen = kind === 'M' ? bounds[0] : kind === 'N' ? bounds[1] : isBetween(typed, bounds) ? typed : undefined;
  return kind !== null && Number(chosen) > 0 ? (chosen ?? undefined) : undefined;
}

/** The header of the choice: it makes room for an amount that is typed, which small phones would have out of sight. */
export const headOf = ({ kind }: InstalmentChoice, title: string, back: string) =>
  kind === 'P' ? { title: '', smallTitle: title, back: '' } : { title, back };

/** In the form in which the field takes them. */
export const boundsHint = ([least, most]: Bounds): string =>
  `Importo compreso tra ${formatEuros(least)} e ${formatEuros(most)}`;

/** One instalment is still the old one, and one takes the rest. */
export function recapPlan({ rataAttualeSelezionata, dataRataBilling }: CardInstalments, claim: CardClaim): string {
  const months = Number(claim.maxDurata);
  const others = months - 2;
  const last = '1 rata finale a saldo del debito residuo';
  const lines = [`1 rata da ${formatEuros(rataAttualeSelezionata)} del ${dataRataBilling ?? ''}`];
  if (others >= 1) lines.push(`${others} ${others === 1 ? 'rata' : 'rate'} da ${formatEuros(claim.rataCalcolo)}`);
  if (others >= 0) lines.push(last);
  return lines.join('\n');
}

/** Why the instalment of a flexible loan can't be changed now; for "tooSoon" the first day on which it can. */
export function barOf(
  { numCambioRataTotali }: FlexibleRules,
  { dettaglioOpzione }: DettaglioPraticaEvasta,
): { kind: 'tooOften' } | { kind: 'tooSoon'; from: number } | undefined {
  const { numCambiRataFatti, dataUltimoCambio } = dettaglioOpzione ?? {};
  if (numCambioRataTotali != null && numCambioRataTotali === numCambiRataFatti) return { kind: 'tooOften' };
  const latest = dataUltimoCambio?.time;
  if (!latest || !changeAvailable(latest)) return undefined;
  // February has fewer days than the bank wants to pass.
  return { kind: 'tooSoon', from: Math.max(getNextChangeDate(latest), addDays(latest, 30).getTime()) };
}
