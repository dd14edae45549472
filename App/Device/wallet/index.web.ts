import { settings } from '../../Utils/settings';
import type { EncryptPass, PassSheet, PassToAdd } from './types';

export type { EncryptedPass, PassCertificates, PassSheet, PassToAdd } from './types';

/** A wallet to try things out with: its sheet is answered by hand, and it remembers what it has taken. */
const load = () => import('./browserWallet');

const isPhone = () => settings.browserPhone !== 'android';

export const canAddPaymentPass = async (): Promise<boolean> => isPhone();

export const isCardTokenizedOnDevice = async (tokens: string[], _ending: string): Promise<boolean> =>
  isPhone() && (await load()).holds('phone', tokens);

export const isCardTokenizedOnWatch = async (tokens: string[], _ending: string): Promise<boolean> =>
  (await isWatchPaired()) && (await load()).holds('watch', tokens);

export const isWatchPaired = async (): Promise<boolean> => settings.browserPhone === 'iPhoneAndWatch';

export const startAddPaymentPass = async (pass: PassToAdd, encipher: EncryptPass): Promise<PassSheet> =>
  (await load()).showSheet(pass, encipher);
