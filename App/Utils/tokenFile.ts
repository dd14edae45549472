import { hkdf } from '@noble/hashes/hkdf.js';
import { hmac } from '@noble/hashes/hmac.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { genRanHex } from './identifiers';

/** The secret with which a phone signs operations. The bank stores the same seed under the same serial number. */
export interface TokenSeed {
  /** The serial number can contain only letters, digits, hyphens and underscores. */
  serialNumber: string;
  seed: string;
}

interface Lock {
  /** The activation code, which the customer receives from the bank and types. */
  code: string;
  deviceId: string;
}

/** Derives the encryption keys from the code and the phone. Each file has a new salt, so no key is used twice. */
function deriveKeys({ code, deviceId }: Lock, salt: string, length: number) {
  const secret = pbkdf2(sha256, JSON.stringify([code, deviceId]), hexToBytes(salt), { c: 10_000, dkLen: 32 });
  const stream = hkdf(sha256, secret, undefined, utf8ToBytes('token file'), length + 32);
  return { pad: stream.subarray(0, length), seal: stream.subarray(length) };
}

const combine = (text: Uint8Array, pad: Uint8Array) => text.map((byte, index) => byte ^ (pad[index] ?? 0));

const authenticationCode = (key: Uint8Array, serialNumber: string, enciphered: string) =>
  bytesToHex(hmac(sha256, key, utf8ToBytes(`${serialNumber} ${enciphered}`)));

/** Creates the encrypted file with which the bank sends a token to a phone. */
export function writeTokenFile({ serialNumber, seed, ...lock }: TokenSeed & Lock): string {
  const salt = genRanHex(32);
  const text = utf8ToBytes(seed);
  const { pad, seal } = deriveKeys(lock, salt, text.length);
  const enciphered = bytesToHex(combine(text, pad));
  return (
    '<?xml version="1.0" encoding="UTF-8"?>' +
    `<SoftToken><SerialNumber>${serialNumber}</SerialNumber><Salt>${salt}</Salt>` +
    `<Seed>${enciphered}</Seed><Seal>${authenticationCode(seal, serialNumber, enciphered)}</Seal></SoftToken>`
  );
}

const LAYOUT =
  /<SoftToken><SerialNumber>([\w-]+)<\/SerialNumber><Salt>([\da-f]{32})<\/Salt><Seed>((?:[\da-f]{2})+)<\/Seed><Seal>([\da-f]{64})<\/Seal><\/SoftToken>/;

/** Decrypts a token file. Returns "locked" if the code or the phone is wrong, or if the file was manipulated. */
export function readTokenFile(xml: string, code: string, deviceId: string): TokenSeed | 'malformed' | 'locked' {
  const [, serialNumber, salt, enciphered, seal] = LAYOUT.exec(xml) ?? [];
  if (!serialNumber || !salt || !enciphered) return 'malformed';
  const text = hexToBytes(enciphered);
  const keys = deriveKeys({ code, deviceId }, salt, text.length);
  if (authenticationCode(keys.seal, serialNumber, enciphered) !== seal) return 'locked';
  return { serialNumber, seed: new TextDecoder().decode(combine(text, keys.pad)) };
}
