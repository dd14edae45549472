const hexBytes = (count: number): string[] =>
  Array.from(globalThis.crypto.getRandomValues(new Uint8Array(count)), (byte) => byte.toString(16).padStart(2, '0'));

/** Random hexadecimal digits from the platform's secure source: some become keys. */
export const genRanHex = (digits: number): string =>
  hexBytes(Math.ceil(digits / 2))
    .join('')
    .slice(0, digits);

export function createGUID(): string {
  const hex = genRanHex(32);
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-');
}
