/** `upTo` and `after` need `sign` to be in the text: without it, they cut the text at a wrong place. */
const upTo = (text: string, sign: string, more = 0) => text.slice(0, text.indexOf(sign) + more);
const after = (text: string, sign: string, more: number) => text.slice(text.indexOf(sign) + more);

/**
 * Puts the instalments, rates and fee of a promotional plan on separate lines. The bank sends them as one piece of
 * HTML: "3 rate da 50,00 €<br/>TAN 0,00% - TAEG 12,50% - <strong>Commissione 2,00 €</strong>".
 */
export function planLines(description: string): string {
  const plain = description.replace('<br/>', '').replace('<strong>', '').replace('</strong>', '');
  const fromTaeg = after(plain, '%', 4);
  return [
    upTo(description, '<'),
    description.slice(description.indexOf('>') + 1, description.indexOf('-') - 1),
    upTo(fromTaeg, '%', 1),
    after(fromTaeg, '-', 2),
  ].join('\n');
}
