import AsyncStorage from '@react-native-async-storage/async-storage';
import { sharedValue } from '../../Utils/sharedValue';

/** ITA01 is what the app can't do without, ITA02 lets it measure how it is used. */
type ConsentCategory = 'ITA01' | 'ITA02';

/** 1 is a yes; everything else is none. */
export type ConsentStatus = 0 | 1;

type ConsentScreen = 'banner' | 'preferences' | null;

const KEY = 'consent.ITA02';

const screen = sharedValue<ConsentScreen>(null);
const listeners = new Set<(status: ConsentStatus) => void>();

const readAnswer = (): Promise<string | null> => AsyncStorage.getItem(KEY);

export const getConsentStatus = async (category: ConsentCategory): Promise<ConsentStatus> =>
  category === 'ITA01' || (await readAnswer()) === 'yes' ? 1 : 0;

/** Hears every new answer on ITA02. Gives what ends it. */
export function onConsentChange(listener: (status: ConsentStatus) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Due until the customer has answered. */
export const isBannerDue = async (): Promise<boolean> => (await readAnswer()) === null;

export const showBanner = (): void => screen.set('banner');

export const showPreferenceCentre = (): void => screen.set('preferences');

/** Leaves everything as it is. Whoever has not answered yet is back at the banner. */
export const closePreferenceCentre = async (): Promise<void> => screen.set((await isBannerDue()) ? 'banner' : null);

export async function giveConsent(allowed: boolean): Promise<void> {
  screen.set(null);
  for (const listener of listeners) listener(allowed ? 1 : 0);
  await AsyncStorage.setItem(KEY, allowed ? 'yes' : 'no');
}

/** What the customer is to see of it now. */
export const useConsentScreen = screen.useValue;
