import type { Customer } from '../customer';
import { first } from './first';

const groups: ((now: number) => Customer[])[] = [first];

/** The customers as they are after a reset; dates lie around `now`. */
export const seeds = (now: number): Customer[] => groups.flatMap((group) => group(now));
