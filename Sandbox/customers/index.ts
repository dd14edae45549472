import type { Customer } from '../customer';
import { credentials } from './credentials';
import { first } from './first';
import { links } from './links';
import { movements } from './movements';
import { offers } from './offers';
import { operations } from './operations';
import { products } from './products';

const groups: ((now: number) => Customer[])[] = [first, credentials, products, movements, operations, links, offers];

/** The customers as they are after a reset; dates lie around `now`. */
export const seeds = (now: number): Customer[] => groups.flatMap((group) => group(now));
