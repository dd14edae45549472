import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { formatEuros } from '../../../Utils/amounts';
import { addDays, changeAvailable, getNextChangeDate } from '../../../Utils/dates';
import type { CardClaim, CardInstalments, FlexibleRules } from './rateModify';

/** "M": the minimum that the bank offers. "N": the maximum. "P": an amount between the two. */
export type InstalmentKind = 'M' | 'N' | 'P';

type Amount = number | string | null | undefined;

/** In cents. The bank sends some bounds as text. If the customer chooses a card's bound, it is sent back as it came. */
export type Bounds = [minimum: Amount, maximum: Amount];

export interface InstalmentChoice {
  kind: InstalmentKind | null;
  /** The amount that the customer has typed, in cents. */
  typed: number | null;
}

const isWithin = (typed: number | null, [minimum, maximum]: Bounds): boolean =>
  typed !== null && Number(minimum) <= typed && typed <= Number(maximum);

/** The new instalment in cents, or undefined until the customer has chosen a valid one. */
export function chosenInstalment({ kind, typed }: InstalmentChoice, bounds: Bounds): number | string | undefined {
  const chosen = kind === 'M' ? bounds[0] : kind === 'N' ? bounds[1] : isWithin(typed, bounds) ? typed : undefined;
  return kind !== null && Number(chosen) > 0 ? (chosen ?? undefined) : undefined;
}

/**
 * The header of the choice step. It is small while the customer types an amount, so that small phones show the field.
 */
export const headerOf = ({ kind }: InstalmentChoice, title: string, back: string) =>
  kind === 'P' ? { title: '', smallTitle: title, back: '' } : { title, back };

export const boundsHint = ([minimum, maximum]: Bounds): string =>
  `Importo compreso tra ${formatEuros(minimum)} e ${formatEuros(maximum)}`;

/**
 * Describes a card's repayment plan: one instalment of the old amount, new ones, and a last one for the remaining debt.
 */
export function recapPlan({ rataAttualeSelezionata, dataRataBilling }: CardInstalments, claim: CardClaim): string {
  const months = Number(claim.maxDurata);
  const others = months - 2;
  const last = '1 rata finale a saldo del debito residuo';
  const lines = [`1 rata da ${formatEuros(rataAttualeSelezionata)} del ${dataRataBilling ?? ''}`];
  if (others >= 1) lines.push(`${others} ${others === 1 ? 'rata' : 'rate'} da ${formatEuros(claim.rataCalcolo)}`);
  if (others >= 0) lines.push(last);
  return lines.join('\n');
}

/** Why a flexible loan's instalment can't be changed now, if so. `from`: the first day for the next change, in ms. */
export function findChangeBlock(
  { numCambioRataTotali }: FlexibleRules,
  { dettaglioOpzione }: DettaglioPraticaEvasta,
): { kind: 'tooOften' } | { kind: 'tooSoon'; from: number } | undefined {
  const { numCambiRataFatti, dataUltimoCambio } = dettaglioOpzione ?? {};
  if (numCambioRataTotali != null && numCambioRataTotali === numCambiRataFatti) return { kind: 'tooOften' };
  const latest = dataUltimoCambio?.time;
  if (!latest || !changeAvailable(latest)) return undefined;
  // `getNextChangeDate` adds a month. In February that is less than the 30 days that the bank wants between changes.
  return { kind: 'tooSoon', from: Math.max(getNextChangeDate(latest), addDays(latest, 30).getTime()) };
}
