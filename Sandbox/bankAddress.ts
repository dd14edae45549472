import type { Call } from './bank';

/** The address that the caller reached the bank at: a phone in the same network uses another one than the browser. */
export const addressOf = ({ headers }: Call): string => `http://${headers.host ?? 'localhost:8081'}`;
