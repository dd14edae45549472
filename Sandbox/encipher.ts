/**
 * Some values go to the app twice: plain, and enciphered for the way back. What comes out is escaped for an address, as
 * the app puts it there as it is; in a JSON body it comes back still escaped.
 */
const MARK = 'zyn+';

export const encipher = (text: string): string => encodeURIComponent(btoa(MARK + text));

/** Gives plain text back as it is: some calls may send either. */
export function decipher(value: string): string {
  try {
    const text = atob(decodeURIComponent(value));
    return text.startsWith(MARK) ? text.slice(MARK.length) : value;
  } catch {
    return value;
  }
}
