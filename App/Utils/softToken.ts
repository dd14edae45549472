import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { genRanHex } from './identifiers';

const hmacHex = (key: string, data: string): string => bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(data)));

const SALT = 16;

/**
 * Signs an operation to prove that it comes from the customer's phone. The phone signs and the bank checks with the
 * same seed, which the phone received when the token was activated. The random salt makes every signature different, so
 * that the bank can refuse a signature that it has already received.
 */
export const makeSignature = (seed: string, data: string, salt = genRanHex(SALT)): string =>
  salt + hmacHex(seed, salt + data);

export const isSignature = (seed: string, data: string, signature: string): boolean =>
  signature === makeSignature(seed, data, signature.slice(0, SALT));

/** The code with which a registered phone logs in. `message` contains the user, the time and the purpose. */
export const makeDeviceCode = (clientKey: string, message: string): string => hmacHex(clientKey, message);

/** A one-time code from a seed and the current time. The code changes every 30 seconds. */
export function makeOneTimeCode(seed: string, now: number, digits = 8): string {
  const number = parseInt(hmacHex(seed, String(Math.floor(now / 30_000))).slice(0, 12), 16);
  return String(number % 10 ** digits).padStart(digits, '0');
}
