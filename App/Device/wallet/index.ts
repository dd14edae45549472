import type { EncryptPass, PassSheet, PassToAdd } from './types';

export type { EncryptedPass, PassCertificates, PassSheet, PassToAdd } from './types';

/**
 * False on all phones for now. Apple Wallet accepts cards only from apps that Apple has approved, through native code
 * that comes with the approval. On Android, customers add cards in the wallet app itself.
 */
export const canAddPaymentPass = async (): Promise<boolean> => false;

/**
 * Whether the phone's wallet contains a card. `tokens`: the last four characters of each identifier that the bank has
 * for the card in wallets. `ending`: the last digits of the card's number.
 */
export const isCardTokenizedOnDevice = async (_tokens: string[], _ending: string): Promise<boolean> => false;

export const isCardTokenizedOnWatch = async (_tokens: string[], _ending: string): Promise<boolean> => false;

export const isWatchPaired = async (): Promise<boolean> => false;

/** Opens the phone's sheet for adding a card to the wallet. Resolves as soon as the sheet is open. */
export const startAddPaymentPass = (_pass: PassToAdd, _encryptPass: EncryptPass): Promise<PassSheet> =>
  Promise.reject(new Error('This phone takes no cards'));
