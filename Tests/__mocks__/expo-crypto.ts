import { webcrypto } from 'node:crypto';

export const getRandomValues = (bytes: Uint8Array) => webcrypto.getRandomValues(bytes);
