import type { Customer } from '../customer';

/** The customers as they are after a reset; dates lie around `now`. */
export const seeds = (_now: number): Customer[] => [];
