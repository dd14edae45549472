/**
 * Puts typed digits into a format such as "MM/YYYY". The separator is added with the next digit, so it can be deleted.
 */
export function maskDate(text: string, format: string): string {
  const digits = text.replace(/\D/g, '');
  let used = 0;
  let masked = '';
  for (const place of format) {
    if (used === digits.length) break;
    masked += /[A-Z]/.test(place) ? digits.charAt(used++) : place;
  }
  return masked;
}
