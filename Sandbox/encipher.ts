/**
 * Some values go to the app twice: plain, and enciphered for the way back. What comes out is escaped for an address, as
 * the app puts it there as it is; in a JSON body it comes back still escaped.
 */
const PREFIX = 'zyn+';

export const encipher = (text: string): string => encodeURIComponent(btoa(PREFIX + text));

/** Gives plain text back as it is: some calls may send either. */
export function decipher(value: string): string {
  try {
    const text = atob(decodeURIComponent(value));
    return text.startsWith(PREFIX) ? text.slice(PREFIX.length) : value;
  } catch {
    return value;
  }
}
