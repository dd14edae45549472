import { settings } from '../../Utils/settings';
import type { EncryptPass, PassSheet, PassToAdd } from './types';

export type { EncryptedPass, PassCertificates, PassSheet, PassToAdd } from './types';

/** Loads an imitation of Apple Wallet for developers. It remembers the cards that were added. */
const load = () => import('./browserWallet');

const isPhone = () => settings.browserPhone !== 'android';

export const canAddPaymentPass = async (): Promise<boolean> => isPhone();

export const isCardTokenizedOnDevice = async (tokens: string[], _ending: string): Promise<boolean> =>
  isPhone() && (await load()).hasCard('phone', tokens);

export const isCardTokenizedOnWatch = async (tokens: string[], _ending: string): Promise<boolean> =>
  (await isWatchPaired()) && (await load()).hasCard('watch', tokens);

export const isWatchPaired = async (): Promise<boolean> => settings.browserPhone === 'iPhoneAndWatch';

export const startAddPaymentPass = async (pass: PassToAdd, encryptPass: EncryptPass): Promise<PassSheet> =>
  (await load()).showSheet(pass, encryptPass);
