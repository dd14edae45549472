import type {
  BankAccount,
  DebitCardAccount,
  ProductBankAccountState,
  ProductCreditDebitCardState,
  RevolvingAccount,
} from '../Models/products';
import * as product from './productState';

/**
 * What the products' cards show, the first that holds. A record without state is left out of the lists. Whether a card is
 * paused stands in no record: the bank has to be asked.
 */
export function getBankAccountState(
  account: Pick<BankAccount, 'dossierPosition'>,
): ProductBankAccountState | undefined {
  if (product.isContoCorrenteRequestInProgress(account)) return 'REQUEST_IN_PROGRESS';
  if (product.isContoCorrenteActive(account)) return 'ACTIVE';
  return product.isContoCorrenteClosed(account) ? 'CLOSED' : undefined;
}

export function getDepositAccountState(account: Pick<BankAccount, 'status'>): ProductBankAccountState | undefined {
  if (product.isContoDepositoRequestInProgress(account)) return 'REQUEST_IN_PROGRESS';
  if (product.isContoDepositoActive(account)) return 'ACTIVE';
  return product.isContoDepositoClosed(account) ? 'CLOSED' : undefined;
}

export function getCreditCardStateSync(
  card: Pick<RevolvingAccount, 'dossierPosition' | 'revolvingCard'>,
): ProductCreditDebitCardState | undefined {
  if (product.isCartaZyneraActive(card)) return 'ACTIVE';
  if (product.isCartaZyneraExpired(card)) return 'EXPIRED';
  if (product.isCartaZyneraToBeActivated(card)) return 'TO_BE_ACTIVATED';
  if (product.isCartaZyneraBlocked(card)) return 'BLOCKED';
  return product.isCartaZyneraRequestInProgress(card) ? 'REQUEST_IN_PROGRESS' : undefined;
}

/** Unlike a credit card, one that waits to be activated does so even after its expiry. */
export function getDebitCardStateSync(
  card: Pick<DebitCardAccount, 'dossierPosition' | 'debitCard'>,
): ProductCreditDebitCardState {
  if (product.isDebitCardRequestInProgress(card)) return 'REQUEST_IN_PROGRESS';
  if (product.isDebitCardActive(card)) return 'ACTIVE';
  if (product.isDebitCardToBeActivated(card)) return 'TO_BE_ACTIVATED';
  return product.isDebitCardExpired(card) ? 'EXPIRED' : 'BLOCKED';
}

/** Whether a new card is on its way, so that the customer wants to know where it is. */
export const shouldFetchCreditCardDeliveryInfo = (
  card: Pick<RevolvingAccount, 'customAddedFields' | 'dossierPosition' | 'revolvingCard'>,
): boolean =>
  Boolean(card.customAddedFields?.isCreditCardInRinnovo) || getCreditCardStateSync(card) === 'TO_BE_ACTIVATED';
