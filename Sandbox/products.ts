import type { CardLimits, CardRaise } from '../App/Models/cardLimits';
import type { BankAccount, GeneralData, RevolvingAccount } from '../App/Models/products';
import { digitsOf, ibanOf } from './identifiers';
import type { Savings } from './savings';
import type { Sweep } from './sweeps';

/** What customers hold, as the bank keeps it. Amounts are whole cents, times milliseconds; sums are never stored. */

export interface Movement {
  number: string;
  at: number;
  /** Below zero when money leaves the account. */
  cents: number;
  /** Why it moved, in the banks' common two-character code; the app knows a text for each. */
  cause: string;
  provenance?: string;
  title?: string;
  text: string;
  reason?: string;
  sender?: string;
  recipient?: string;
  /** Not accounted yet; it already counts for what the customer can spend. */
  pending?: boolean;
  instalments?: boolean;
}

export interface Account {
  kind: 'current' | 'deposit';
  dossierNumber: string;
  iban: string;
  opened: number;
  /** "OK", "INS" asked for, "CLO" closed. */
  position: string;
  movements: Movement[];
  /** The current account's IBAN that a deposit account belongs to; without it, the customer's first one. */
  reference?: string;
  /** The one at another bank that it is to belong to, as soon as somebody has looked at the customer's papers. */
  requestedReference?: string;
  /** What lies above a threshold goes to the deposit account. */
  sweep?: Sweep;
  /** How many are to hold it. While it is new, the second one can join. */
  holders?: number;
  /** What this account's record has otherwise than others. */
  record?: Partial<BankAccount>;
}

/** What the customer lets a card do: "Y" or "N", and "I", "E" or "W" for Italy, Europe, the world. */
export interface CardControls {
  account: string;
  ecommerce: string;
  geoControl: string;
  gambling: string;
}

/** An app that pays with the card in its owner's place: "103", "216", "217". */
export interface WalletEntry {
  id: string;
  name: string;
  /** By which the phone knows the card. */
  token: string;
}

export interface DebitCard {
  dossierNumber: string;
  cardId: string;
  name: string;
  number: string;
  /** The account it takes the money from. */
  iban: string;
  opened: number;
  /** Month and year, MMYY. */
  expires: number;
  /** "0" active, "W" waiting for activation, any other blocked. */
  status: string;
  position: string;
  controls: CardControls;
  limits: CardLimits;
  raise: CardRaise;
  wallets: WalletEntry[];
  /** Rounds payments up and saves the difference. */
  savings?: Savings;
  /** When a new one comes to the customer who has asked for it. */
  arrives?: number;
}

/** One piece of plastic; a line has a second one while it is being renewed. */
export interface PlasticCard {
  number: string;
  expires: number;
  /** "W" waiting for activation, any other a real block. */
  blocked?: string;
  shipped?: number;
  delivered?: number;
  /** When the one comes that the customer has asked for in its place. */
  arrives?: number;
}

/** Instalments that the bank offers, or that the customer has chosen. */
export interface RepaymentPlan {
  months: number;
  /** Cents each month. */
  monthly: number;
  total: number;
  /** Per cent a year. */
  tan: number;
  taeg: number;
}

export interface CardUse {
  at: number;
  shop: string;
  cents: number;
  /** Given back. */
  cancelled?: number;
  /** How it is paid back, as the list shows it. */
  description: string;
  plan?: RepaymentPlan;
  /** At the end of the month, whole. */
  atOnce?: boolean;
  /** The customer's order that it has paid. */
  orderKey?: string;
  /** How many instalments of its own have paid it back so far; one is enough for what is paid at once. */
  repaid?: number;
  /** Further fields of the record, such as those of an instalment plan. */
  record?: Record<string, unknown>;
}

export interface LinePayment {
  at: number;
  cents: number;
  /** What of it has cost the customer something, and lowers no debt. */
  interest?: number;
  text: string;
  trn?: string;
}

/** An instalment that the customer has skipped. */
interface SkippedInstalment {
  dateInsertion: number;
  state: string;
  installmentExpire: number;
  amountSkipped: number;
  dateNextSkip: number;
}

/** Credit that is used and paid back over and over: credit cards and every kind of credit line. */
export interface CreditLine {
  dossierNumber: string;
  /** By these the app tells cards and lines apart. */
  general: GeneralData;
  limit: number;
  /** What the customer pays back each month, at most. */
  monthly: number;
  /** After a change of it: what the instalment due next still comes to. */
  unchanged?: { monthly: number; due: number };
  opened: number;
  expires: number;
  position: string;
  /** "00" when all is well. */
  blocked: string;
  /** Where the instalments are taken from. */
  iban: string;
  /** The customer pays them at the post office instead. */
  paidBySlip?: boolean;
  /** The one in use first. */
  cards: PlasticCard[];
  /** Each card has two numbers: "RA" pays in instalments, "FM" at the end of the month. */
  wallets?: (WalletEntry & { refundType: string })[];
  uses: CardUse[];
  payments: LinePayment[];
  /** The latest first. */
  skips: SkippedInstalment[];
  controls: CardControls;
  /** The least and the most that can be paid back each month; worked out from the limit unless given. */
  instalments?: [least: number, most: number];
  record?: Partial<RevolvingAccount>;
}

const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

/** What the bank has accounted. */
export const balanceOf = ({ movements }: Account) =>
  sum(movements.filter(({ pending }) => !pending).map(({ cents }) => cents));

/** What the customer can spend. */
export const availableOn = ({ movements }: Account) => sum(movements.map(({ cents }) => cents));

export const owedOn = ({ uses, payments }: CreditLine) =>
  sum(uses.map(({ cents, cancelled = 0 }) => cents - cancelled)) -
  sum(payments.map(({ cents, interest = 0 }) => cents - interest));

export const availableOnLine = (line: CreditLine) => line.limit - owedOn(line);

const isUsable =
  (now: number) =>
  ({ blocked, expires }: PlasticCard) =>
    !blocked && expires > now;

/** Cash comes from a card that can be used, and from no other. */
export const lendsCash = ({ cards }: CreditLine, now: number): boolean => cards.some(isUsable(now));

/** The card that the customer pays with: while a new one waits for its activation, that is still the old one. */
export const cardInUse = ({ cards }: CreditLine, now: number): PlasticCard | undefined =>
  cards.find(isUsable(now)) ?? cards[0];

/** The line that pays in instalments for an account. */
export const lineBehind = (lines: CreditLine[], account?: Account): CreditLine | undefined =>
  lines.find(({ dossierNumber }) => dossierNumber === account?.record?.dossierInstallmentNumber);

/** Writes a movement into an account's ledger. */
export function post(account: Account, movement: Omit<Movement, 'number'>): Movement {
  const posted = {
    number: account.dossierNumber.slice(-4) + String(account.movements.length + 1).padStart(6, '0'),
    ...movement,
  };
  account.movements.push(posted);
  return posted;
}

const DAY = 86_400_000;

/**
 * What was on its way is accounted after some days, and from then on stands on that day: a statement that has come out
 * stays as it is, and the next one has it.
 */
export function accountPending(customers: { accounts: Account[] }[], now: number): void {
  // Looked at before each answer of the bank: no list of everybody's movements is made for it.
  for (const { accounts } of customers) {
    for (const { movements } of accounts) {
      for (const movement of movements) {
        if (!movement.pending || movement.at + 3 * DAY > now) continue;
        movement.at += 3 * DAY;
        movement.pending = false;
      }
    }
  }
}

const YEAR = 365 * DAY;

const openControls = (): CardControls => ({ account: 'Y', ecommerce: 'Y', geoControl: 'W', gambling: 'N' });

/** `name` is any text that no other product has: its numbers come from it. */
export const newAccount = (name: string, now: number, given: Partial<Account> = {}): Account => ({
  kind: 'current',
  // The account's number, which its IBAN ends with.
  dossierNumber: digitsOf(name, 12),
  iban: ibanOf(name),
  opened: now - 3 * YEAR,
  position: 'OK',
  movements: [],
  ...given,
});

export const newDebitCard = (account: Account, now: number, given: Partial<DebitCard> = {}): DebitCard => ({
  dossierNumber: digitsOf(`debit card ${account.iban}`, 12),
  cardId: digitsOf(`card id ${account.iban}`, 10),
  name: 'Carta di debito Zynera',
  number: `************${digitsOf(`number ${account.iban}`, 4)}`,
  iban: account.iban,
  opened: account.opened,
  expires: expiryOf(now + 2 * YEAR),
  status: '0',
  position: 'OK',
  controls: openControls(),
  limits: { posdaily: 150_000, posmonthly: 300_000, atmdaily: 50_000, atmmonthly: 150_000 },
  raise: {},
  wallets: [],
  ...given,
});

const newLine = (name: string, now: number, general: GeneralData, given: Partial<CreditLine>): CreditLine => ({
  dossierNumber: digitsOf(`line ${name}`, 14),
  general,
  limit: 300_000,
  monthly: 5_000,
  opened: now - 2 * YEAR,
  expires: now + 3 * YEAR,
  position: 'OK',
  blocked: '00',
  iban: ibanOf(`repays ${name}`, { abi: '05999', cab: '11101' }),
  cards: [],
  uses: [],
  payments: [],
  skips: [],
  controls: openControls(),
  ...given,
});

const plain: GeneralData = {
  cardType: '001',
  rotativeCredit: 'N',
  privativeCreditLine: 'N',
  trivex: 'N',
  chargeCard: 'N',
};

export const newPlasticCard = (name: string, now: number, given: Partial<PlasticCard> = {}): PlasticCard => ({
  number: `************${digitsOf(`plastic ${name}`, 4)}`,
  expires: now + 2 * YEAR,
  ...given,
});

export const newCreditCard = (name: string, now: number, given: Partial<CreditLine> = {}): CreditLine =>
  newLine(
    name,
    now,
    { ...plain, reference: 'ZYN', cardDescription: 'CARTA ZYNERA', brand: 'M' },
    { cards: [newPlasticCard(name, now)], ...given },
  );

/** The line that pays in instalments what the account buys. */
export function newTolvena(account: Account, now: number, given: Partial<CreditLine> = {}): CreditLine {
  const { iban } = account;
  const line = newLine(`tolvena ${iban}`, now, { ...plain, reference: 'XBD' }, { iban, ...given });
  account.record = { ...account.record, dossierInstallmentNumber: line.dossierNumber };
  return line;
}

/** `reference`: "LQZ" for the line that the Trivex edition shows on its home. */
export const newTrivexLine = (name: string, now: number, given: Partial<CreditLine> = {}): CreditLine =>
  newLine(name, now, { ...plain, trivex: 'S', reference: 'LQZ', cardDescription: 'BRIVELTO TRIVEX' }, given);

/** A card's month and year as debit cards carry them, MMYY. */
export function expiryOf(time: number): number {
  const date = new Date(time);
  return (date.getMonth() + 1) * 100 + (date.getFullYear() % 100);
}
