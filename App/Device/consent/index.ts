import AsyncStorage from '@react-native-async-storage/async-storage';
import { sharedValue } from '../../Utils/sharedValue';

/** ITA01: cookies that the app needs to work. ITA02: analytics. */
type ConsentCategory = 'ITA01' | 'ITA02';

/**
 * 1: the customer has agreed to the cookies. 0: the customer has refused them or not answered yet. Always 1 for ITA01.
 */
export type ConsentStatus = 0 | 1;

type ConsentScreen = 'banner' | 'preferences' | null;

const KEY = 'consent.ITA02';

const screen = sharedValue<ConsentScreen>(null);
const listeners = new Set<(status: ConsentStatus) => void>();

const readAnswer = (): Promise<string | null> => AsyncStorage.getItem(KEY);

export const getConsentStatus = async (category: ConsentCategory): Promise<ConsentStatus> =>
  category === 'ITA01' || (await readAnswer()) === 'yes' ? 1 : 0;

/** Calls the listener at each new answer on analytics (ITA02). Returns the function that stops it. */
export function onConsentChange(listener: (status: ConsentStatus) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const isBannerDue = async (): Promise<boolean> => (await readAnswer()) === null;

export const showBanner = (): void => screen.set('banner');

export const showPreferenceCentre = (): void => screen.set('preferences');

/** Closes the cookie preferences without saving. The banner returns if the customer hasn't answered it yet. */
export const closePreferenceCentre = async (): Promise<void> => screen.set((await isBannerDue()) ? 'banner' : null);

export async function giveConsent(allowed: boolean): Promise<void> {
  screen.set(null);
  for (const listener of listeners) listener(allowed ? 1 : 0);
  await AsyncStorage.setItem(KEY, allowed ? 'yes' : 'no');
}

export const useConsentScreen = screen.useValue;
