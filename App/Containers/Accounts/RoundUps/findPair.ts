import type { BankAccount, DebitCardAccount } from '../../../Models/products';
import { getDebitCardAssociated } from '../../../Utils/productLookup';
import { isZyneraAccount } from '../../../Utils/validation';
import { getDepositAccountDetail, UNUSABLE_STATUSES } from '../../Products/depositAccountDetail';
import type { Pair } from './BicantoService';

/**
 * What the customer lacks: a debit card, a deposit account, a current account at this bank, or (`join`) a link between
 * the two accounts.
 */
export type Obstacle = 'card' | 'deposit' | 'current' | 'join';

interface Holdings {
  accounts: BankAccount[];
  deposits: BankAccount[];
  debitCards: DebitCardAccount[];
}

const pairOf = (iban: string, deposit: BankAccount, debitCards: DebitCardAccount[]): Pair | Obstacle => {
  const product = getDebitCardAssociated({ iban }, debitCards);
  return product ? { product, deposit } : 'card';
};

/** Starting from a debit card: finds the first deposit account that is linked to the card's current account. */
export async function findForCard(
  iban: string | null | undefined,
  { deposits, debitCards }: Holdings,
  onFail: (failure: unknown) => void,
): Promise<Pair | Obstacle | undefined> {
  const usable = deposits.filter(({ status }) => status === 'OK');
  let failure: unknown;
  for (const deposit of usable) {
    try {
      const detail = await getDepositAccountDetail(deposit);
      if (detail === undefined) return undefined;
      const reference = detail?.referenceCurrentAccount?.iban;
      if (reference && reference === iban) return pairOf(reference, deposit, debitCards);
    } catch (error) {
      onFail(error);
      failure = error;
    }
  }
  // The linked deposit account may be one of those that failed to load, so the app can't say that a link is missing.
  if (failure) throw failure;
  return usable.length > 0 ? 'join' : 'deposit';
}

/**
 * Starting from a deposit account: finds the debit card of the linked current account. Null if the deposit account
 * isn't active, because the customer can't change that here.
 */
export async function findForDeposit(
  deposit: BankAccount | undefined,
  { accounts, debitCards }: Holdings,
): Promise<Pair | Obstacle | null | undefined> {
  if (debitCards.length === 0) return 'card';
  if (deposit?.status !== 'OK') return null;
  const detail = await getDepositAccountDetail(deposit);
  if (detail === undefined) return undefined;
  const reference = detail?.referenceCurrentAccount?.iban;
  if (reference && isZyneraAccount(reference)) return pairOf(reference, deposit, debitCards);
  const hasAccount = accounts.some(({ dossierPosition }) => !UNUSABLE_STATUSES.includes(dossierPosition ?? ''));
  return hasAccount ? 'join' : 'current';
}
