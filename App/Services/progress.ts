import { sharedValue } from '../Utils/sharedValue';

/** How much of long work is done, from 0 to 1: the loader says so while it covers the screen. */
export const progress = sharedValue<number | undefined>(undefined);
