import type { Call } from './bank';

/** The address at which the caller reached the bank. Phones in the network use another address than the browser. */
export const addressOf = ({ headers }: Call): string => `http://${headers.host ?? 'localhost:8081'}`;
