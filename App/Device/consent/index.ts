import AsyncStorage from '@react-native-async-storage/async-storage';
import { useSyncExternalStore } from 'react';

/** ITA01 is what the app can't do without, ITA02 lets it measure how it is used. */
export type ConsentCategory = 'ITA01' | 'ITA02';

/** 1 is a yes; everything else is none. */
export type ConsentStatus = 0 | 1;

type Answer = 'yes' | 'no' | null;
type ConsentScreen = 'banner' | 'preferences' | null;

const KEY = 'consent.ITA02';

let answer: Promise<Answer> | undefined;
let screen: ConsentScreen = null;
const drawers = new Set<() => void>();
const listeners = new Set<(status: ConsentStatus) => void>();

const readAnswer = (): Promise<Answer> => (answer ??= AsyncStorage.getItem(KEY).then((stored) => stored as Answer));

export const getConsentStatus = async (category: ConsentCategory): Promise<ConsentStatus> =>
  category === 'ITA01' || (await readAnswer()) === 'yes' ? 1 : 0;

/** Hears every new answer on ITA02. Gives what ends it. */
export function onConsentChange(listener: (status: ConsentStatus) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function show(next: ConsentScreen): void {
  screen = next;
  for (const draw of drawers) draw();
}

/** Due until the customer has answered. */
export const isBannerDue = async (): Promise<boolean> => (await readAnswer()) === null;

export const showBanner = (): void => show('banner');

export const showPreferenceCentre = (): void => show('preferences');

/** Leaves everything as it is. Whoever has not answered yet is back at the banner. */
export const closePreferenceCentre = async (): Promise<void> => show((await isBannerDue()) ? 'banner' : null);

export async function giveConsent(allowed: boolean): Promise<void> {
  answer = Promise.resolve(allowed ? 'yes' : 'no');
  show(null);
  for (const listener of listeners) listener(allowed ? 1 : 0);
  await AsyncStorage.setItem(KEY, allowed ? 'yes' : 'no');
}

function subscribe(draw: () => void): () => void {
  drawers.add(draw);
  return () => void drawers.delete(draw);
}

/** What the customer is to see of it now. */
export const useConsentScreen = (): ConsentScreen => useSyncExternalStore(subscribe, () => screen);
