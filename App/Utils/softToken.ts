import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { genRanHex } from './identifiers';

const seal = (key: string, data: string): string => bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(data)));

const SALT = 16;

/**
 * What proves that an operation comes from the customer's own phone: made by the phone, checked by the bank, both with
 * the seed that the enrolment handed over. No two are alike, or one could be used for another operation on the same card.
 */
export const makeSignature = (seed: string, data: string, salt = genRanHex(SALT)): string =>
  salt + seal(seed, salt + data);

export const isSignature = (seed: string, data: string, signature: string): boolean =>
  signature === makeSignature(seed, data, signature.slice(0, SALT));

/** The code with which a phone that the bank knows logs in. The message names user, time and purpose. */
export const makeDeviceCode = (clientKey: string, message: string): string => seal(clientKey, message);

/** The digits that a display shows for a moment in time, in steps of half a minute. */
export function makeOneTimeCode(seed: string, now: number, digits = 8): string {
  const number = parseInt(seal(seed, String(Math.floor(now / 30_000))).slice(0, 12), 16);
  return String(number % 10 ** digits).padStart(digits, '0');
}
