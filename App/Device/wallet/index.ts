import type { EncryptPass, PassSheet, PassToAdd } from './types';

export type { EncryptedPass, PassCertificates, PassSheet, PassToAdd } from './types';

/**
 * Apple's wallet. It takes cards only from apps that Apple has entitled to it, through native code that comes with the
 * entitlement: until then no iPhone offers it. Android's wallets add cards by themselves.
 */
export const canAddPaymentPass = async (): Promise<boolean> => false;

/**
 * Whether the phone's wallet holds a card. `tokens` are the last four characters of the names by which the bank knows the
 * card there, `ending` the last digits of its number.
 */
export const isCardTokenizedOnDevice = async (_tokens: string[], _ending: string): Promise<boolean> => false;

/** The same of the watch. */
export const isCardTokenizedOnWatch = async (_tokens: string[], _ending: string): Promise<boolean> => false;

export const isWatchPaired = async (): Promise<boolean> => false;

/** Resolves once the sheet shows. */
export const startAddPaymentPass = (_pass: PassToAdd, _encipher: EncryptPass): Promise<PassSheet> =>
  Promise.reject(new Error('This phone takes no cards'));
