/**
 * The bank sends some values both plain and enciphered, and the app sends the enciphered value back. Enciphered values
 * are already percent-encoded, because the app puts them into URLs unchanged. In a JSON body they arrive still encoded.
 */
const PREFIX = 'zyn+';

export const encipher = (text: string): string => encodeURIComponent(btoa(PREFIX + text));

/** Deciphers a value. Returns plain text unchanged, because some requests contain either form. */
export function decipher(value: string): string {
  try {
    const text = atob(decodeURIComponent(value));
    return text.startsWith(PREFIX) ? text.slice(PREFIX.length) : value;
  } catch {
    return value;
  }
}
