import type {
  BankAccount,
  DebitCardAccount,
  ProductBankAccountState,
  ProductCreditDebitCardState,
  RevolvingAccount,
} from '../Models/products';
import * as product from './productState';

/**
 * The state that a product's card shows. Lists hide products whose state is undefined. No function in this file returns
 * "PAUSED": the app has to ask the bank whether a card is paused.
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

/** A debit card waiting for activation keeps that state after its expiry date, unlike a credit card. */
export function getDebitCardStateSync(
  card: Pick<DebitCardAccount, 'dossierPosition' | 'debitCard'>,
): ProductCreditDebitCardState {
  if (product.isDebitCardRequestInProgress(card)) return 'REQUEST_IN_PROGRESS';
  if (product.isDebitCardActive(card)) return 'ACTIVE';
  if (product.isDebitCardToBeActivated(card)) return 'TO_BE_ACTIVATED';
  return product.isDebitCardExpired(card) ? 'EXPIRED' : 'BLOCKED';
}

/** True while a new or replacement credit card is on its way, and until the customer activates it. */
export const shouldFetchCreditCardDeliveryInfo = (
  card: Pick<RevolvingAccount, 'customAddedFields' | 'dossierPosition' | 'revolvingCard'>,
): boolean =>
  Boolean(card.customAddedFields?.isCreditCardInRinnovo) || getCreditCardStateSync(card) === 'TO_BE_ACTIVATED';
