import type { Customer } from './customer';
import { ibanOf } from './identifiers';
import { availableOn, post } from './products';
import type { Account } from './products';

/** Rounds each card payment up to a multiple of one or five euros, and moves the difference to a deposit account. */
export interface Savings {
  /** "ATT" while the service is active. */
  status: string;
  /** Payments are rounded up to a multiple of this number of euros. */
  threshold: 1 | 5;
  /** The dossier number of the deposit account. */
  deposit: string;
  roundUps: RoundUp[];
}

interface RoundUp {
  id: string;
  at: number;
  shop: string;
  /** The card payment and the saved difference, both in cents. */
  paid: number;
  saved: number;
  threshold: 1 | 5;
}

/** The IBAN of the current account linked to a deposit account. It may be at another bank. */
export const referenceOf = ({ accounts, username }: Customer, deposit: Account): string =>
  deposit.reference ??
  accounts.find(({ kind, position }) => kind === 'current' && position === 'OK')?.iban ??
  ibanOf(`reference ${username}`, { abi: '05999', cab: '11101' });

export const totalOf = ({ roundUps }: Savings): number => roundUps.reduce((all, { saved }) => all + saved, 0);

/** The difference in cents to the next multiple of `threshold` euros. `paid` is in cents. */
export const changeOf = (paid: number, threshold: number): number =>
  Math.ceil(paid / (threshold * 100)) * threshold * 100 - paid;

/** Saves the difference for a card payment. Call this function after adding the payment to the account. */
export function roundUp({ accounts, debitCards }: Customer, from: Account, at: number, paid: number, shop: string) {
  const savings = debitCards.find(({ iban }) => iban === from.iban)?.savings;
  const deposit = accounts.find(({ dossierNumber }) => dossierNumber === savings?.deposit);
  const saved = savings?.status === 'ATT' ? changeOf(paid, savings.threshold) : 0;
  if (!savings || !deposit || saved === 0 || availableOn(from) < saved) return;
  savings.roundUps.unshift({
    id: String(savings.roundUps.length + 1),
    at,
    shop,
    paid,
    saved,
    threshold: savings.threshold,
  });
  const text = `ARROTONDAMENTO ${shop}`.toUpperCase();
  post(from, { at, cents: -saved, cause: '34', provenance: '0801', title: 'Bicanto', text });
  post(deposit, { at, cents: saved, cause: '34', provenance: '0801', title: 'Bicanto', text });
}
