import { sharedValue } from '../Utils/sharedValue';

/** The progress of long work, from 0 to 1. The loader shows it. `undefined` when there is no such work. */
export const progress = sharedValue<number | undefined>(undefined);
