import type { Customer } from './customer';
import { ibanOf } from './identifiers';
import { availableOn, post } from './products';
import type { Account } from './products';

/** What a card payment leaves to the next whole euro, or five, goes to a deposit account. */
export interface Savings {
  /** "ATT" while it runs. */
  status: string;
  /** Whole euros. */
  threshold: 1 | 5;
  /** The deposit account's dossier. */
  deposit: string;
  roundUps: RoundUp[];
}

interface RoundUp {
  id: string;
  at: number;
  shop: string;
  /** Cents. */
  paid: number;
  saved: number;
  threshold: 1 | 5;
}

/** The current account that a deposit account belongs to, wherever that is held. */
export const referenceOf = ({ accounts, username }: Customer, deposit: Account): string =>
  deposit.reference ??
  accounts.find(({ kind, position }) => kind === 'current' && position === 'OK')?.iban ??
  ibanOf(`reference ${username}`, { abi: '05999', cab: '11101' });

export const totalOf = ({ roundUps }: Savings): number => roundUps.reduce((all, { saved }) => all + saved, 0);

/** Cents that are missing to the next whole threshold. */
export const changeOf = (paid: number, threshold: number): number =>
  Math.ceil(paid / (threshold * 100)) * threshold * 100 - paid;

/** A payment with the account's card, once it has been posted. */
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
