import { settings } from '../App/Utils/settings';

/** Generates and checks fiscal codes, IBANs and other numbers. Check digits must be right: the app validates them. */

const ODD_POSITION_VALUES = [
  1, 0, 5, 7, 9, 13, 15, 17, 19, 21, 2, 4, 18, 20, 11, 3, 6, 8, 12, 14, 16, 10, 22, 25, 24, 23,
];

const valueOf = (sign: string) => (/\d/.test(sign) ? Number(sign) : sign.charCodeAt(0) - 65);

/** The check letter of a text. Fiscal codes and Italian account numbers use the same algorithm. */
function checkLetter(text: string): string {
  const sum = Array.from(text, (sign, index) =>
    index % 2 ? valueOf(sign) : (ODD_POSITION_VALUES[valueOf(sign)] ?? 0),
  );
  return String.fromCharCode(65 + (sum.reduce((all, one) => all + one, 0) % 26));
}

export const isFiscalCode = (code: string): boolean =>
  code.length === 16 && checkLetter(code.slice(0, 15)) === code[15];

export function isVatCode(code: string): boolean {
  const parts = Array.from(code, (digit, index) => Number(digit) * (index % 2 ? 2 : 1));
  return /^\d{11}$/.test(code) && parts.reduce((all, one) => all + one - (one > 9 ? 9 : 0), 0) % 10 === 0;
}

// `digitsOf` runs thousands of times at every start, and looking up the global `Math` is slow in Jest.
const { imul } = Math;

/** Makes a number with `count` digits. The same text always gives the same number. */
export function digitsOf(text: string, count: number): string {
  let hash = 2166136261;
  let digits = '';
  for (let round = 0; digits.length < count; round += 1) {
    const signs = `${round}${text}`;
    for (let at = 0; at < signs.length; at += 1) hash = imul(hash ^ signs.charCodeAt(at), 16777619) >>> 0;
    digits += String(hash % 10_000).padStart(4, '0');
  }
  return digits.slice(0, count);
}

interface BankDetails {
  /** The codes of the bank (ABI) and the branch (CAB), five digits each. The default is this bank. */
  abi?: string;
  cab?: string;
}

/** Makes a valid Italian IBAN. The same text always gives the same account number. */
export function ibanOf(text: string, { abi = settings.OWN_ABI_CODE, cab = '01600' }: BankDetails = {}): string {
  const number = abi + cab + digitsOf(text, 12);
  const account = checkLetter(number) + number;
  const asNumber = Array.from(`${account}IT00`, (sign) => parseInt(sign, 36)).join('');
  return `IT${String(98n - (BigInt(asNumber) % 97n)).padStart(2, '0')}${account}`;
}

export interface Birth {
  name: string;
  surname: string;
  sex: 'M' | 'F';
  /** In the format YYYY-MM-DD. */
  birthDate: string;
  /** The municipality's code in the land register, such as F205 for Milano. */
  birthPlaceCode: string;
}

function threeLetters(text: string, isName = false): string {
  const letters = text
    .normalize('NFD')
    .toUpperCase()
    .replace(/[^A-Z]/g, '');
  const consonants = letters.replace(/[AEIOU]/g, '');
  const chosen = isName && consonants.length > 3 ? consonants[0] + consonants.slice(2) : consonants;
  return (chosen + letters.replace(/[^AEIOU]/g, '') + 'XXX').slice(0, 3);
}

export function fiscalCodeOf({ name, surname, sex, birthDate, birthPlaceCode }: Birth): string {
  const [year = '', month = '', day = ''] = birthDate.split('-');
  const code =
    threeLetters(surname) +
    threeLetters(name, true) +
    year.slice(2) +
    'ABCDEHLMPRST'.charAt(Number(month) - 1) +
    String(Number(day) + (sex === 'F' ? 40 : 0)).padStart(2, '0') +
    birthPlaceCode;
  return code + checkLetter(code);
}
