const hexBytes = (count: number): string[] =>
  Array.from(globalThis.crypto.getRandomValues(new Uint8Array(count)), (byte) => byte.toString(16).padStart(2, '0'));

/** Random hexadecimal digits, secure enough for cryptographic keys. */
export const genRanHex = (digits: number): string =>
  hexBytes(Math.ceil(digits / 2))
    .join('')
    .slice(0, digits);

/** A random UUID. Doesn't use `crypto.randomUUID`, which browsers lack on pages loaded over plain HTTP. */
export function createGUID(): string {
  const hex = genRanHex(32);
  const variant = '89ab'.charAt(parseInt(hex.charAt(16), 16) % 4);
  return [hex.slice(0, 8), hex.slice(8, 12), `4${hex.slice(13, 16)}`, variant + hex.slice(17, 20), hex.slice(20)].join(
    '-',
  );
}
