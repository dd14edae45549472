/**
 * Puts typed digits into a format such as "MM/YYYY". A separator is added only together with the next digit: otherwise
 * it would reappear whenever the customer deletes it.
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
