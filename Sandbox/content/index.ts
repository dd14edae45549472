import { cards } from './cards';
import { credentials } from './credentials';
import { errors } from './errors';
import { home } from './home';
import { insurance } from './insurance';
import { loans } from './loans';
import { login } from './login';
import { offers } from './offers';
import { simulator } from './simulator';
import { trivex } from './trivex';

const zynera: Record<string, unknown> = {
  ...login,
  ...credentials,
  ...cards,
  ...errors,
  ...home,
  ...loans,
  ...insurance,
  ...offers,
  ...simulator,
};

/**
 * The documents by edition, then by path. The content service answers 404 for a missing document, and the app then
 * shows its built-in texts.
 */
export const editions: Record<string, Record<string, unknown>> = {
  '/content/zynera': zynera,
  '/content/trivex/zynera': { ...zynera, ...trivex },
};
