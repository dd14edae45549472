import type { EncryptPass, PassSheet, PassToAdd } from './types';

export type { EncryptedPass, PassCertificates, PassSheet, PassToAdd } from './types';

/**
 * False on all phones for now. Apple Wallet accepts cards only from apps that Apple has approved, through native code
 * that comes with the approval. On Android, customers add cards in the wallet app itself.
 */
export const canAddPaymentPass = async (): Promise<boolean> => false;

/** Only approved apps learn what the wallet contains, so the next three functions reject. */
const cannotKnow = () => Promise.reject(new Error('The phone does not tell the app what its wallet contains'));

/**
 * Whether the phone's wallet contains a card. `tokens`: the last four characters of each identifier that the bank has
 * for the card in wallets. `ending`: the last digits of the card's number.
 */
export const isCardTokenizedOnDevice = (_tokens: string[], _ending: string): Promise<boolean> => cannotKnow();

export const isCardTokenizedOnWatch = (_tokens: string[], _ending: string): Promise<boolean> => cannotKnow();

export const isWatchPaired = (): Promise<boolean> => cannotKnow();

/** Opens the phone's sheet for adding a card to the wallet. Resolves as soon as the sheet is open. */
export const startAddPaymentPass = (_pass: PassToAdd, _encryptPass: EncryptPass): Promise<PassSheet> =>
  Promise.reject(new Error('This phone takes no cards'));
