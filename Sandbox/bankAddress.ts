import type { Call } from './bank';

/** The address at which the caller reached the bank. A phone in the same network uses another address than the browser. */
export const addressOf = ({ headers }: Call): string => `http://${headers.host ?? 'localhost:8081'}`;
