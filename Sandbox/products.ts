import type { CardLimits, CardRaise } from '../App/Models/cardLimits';
import type { BankAccount, GeneralData, RevolvingAccount } from '../App/Models/products';
import { digitsOf, ibanOf } from './identifiers';
import type { Savings } from './savings';
import type { Sweep } from './sweeps';

/**
 * The customers' accounts, cards and credit lines. Amounts are in cents, times in ms. Balances are computed from the
 * movements, never stored.
 */

export interface Movement {
  number: string;
  at: number;
  /** Negative when money leaves the account. */
  cents: number;
  /** The banks' common two-character code for the reason of the movement. The app has a text for each code. */
  cause: string;
  provenance?: string;
  title?: string;
  text: string;
  reason?: string;
  sender?: string;
  recipient?: string;
  /** Not booked yet. The amount already reduces what the customer can spend, but not the balance. */
  pending?: boolean;
  instalments?: boolean;
}

export interface Account {
  kind: 'current' | 'deposit';
  dossierNumber: string;
  iban: string;
  opened: number;
  /** "OK" open, "INS" requested, "CLO" closed. */
  position: string;
  movements: Movement[];
  /** The IBAN of the current account linked to this deposit account. The default is the first open current account. */
  reference?: string;
  /** The IBAN of an account at another bank that the customer wants to link. The bank hasn't approved the link yet. */
  requestedReference?: string;
  /** Moves money above a threshold to the deposit account each month. */
  sweep?: Sweep;
  /** The planned number of account holders. The second holder can join only while the account is new. */
  holders?: number;
  /** Overrides fields of the account's record in the bank's answers. */
  record?: Partial<BankAccount>;
}

/** The uses that the customer allows for a card: "Y" or "N". `geoControl` is "I" Italy, "E" Europe or "W" the world. */
export interface CardControls {
  account: string;
  ecommerce: string;
  geoControl: string;
  gambling: string;
}

/** A wallet app that contains the card. `id` is the wallet's code: "103", "216" or "217". */
export interface WalletEntry {
  id: string;
  name: string;
  /** Identifies the card in the phone's wallet. */
  token: string;
}

export interface DebitCard {
  dossierNumber: string;
  cardId: string;
  name: string;
  number: string;
  /** The IBAN of the account that pays. */
  iban: string;
  opened: number;
  /** The card's expiry date in the format MMYY. */
  expires: number;
  /** "0" active, "W" waiting for activation, any other value blocked. */
  status: string;
  position: string;
  controls: CardControls;
  limits: CardLimits;
  raise: CardRaise;
  wallets: WalletEntry[];
  savings?: Savings;
  /** When the new card that the customer has requested arrives. */
  arrives?: number;
}

/** A physical credit card. While a card is being renewed, its credit line has both the old and the new card. */
export interface PlasticCard {
  number: string;
  expires: number;
  /** "W": the card waits for its activation. Any other value is the reason for a block. Undefined: not blocked. */
  blocked?: string;
  shipped?: number;
  delivered?: number;
  /** When the replacement that the customer has requested arrives. */
  arrives?: number;
}

export interface RepaymentPlan {
  months: number;
  /** The monthly instalment in cents. */
  monthly: number;
  total: number;
  /** The yearly interest rate in per cent. */
  tan: number;
  taeg: number;
}

export interface CardUse {
  at: number;
  shop: string;
  cents: number;
  /** The refunded part of the amount, in cents. */
  cancelled?: number;
  /** The way of repayment, as the app's list of movements shows it. */
  description: string;
  plan?: RepaymentPlan;
  /** The whole amount is repaid at the end of the month. */
  atOnce?: boolean;
  /** The key of the customer's order that this use paid. */
  orderKey?: string;
  /** How many separate instalments have been paid so far. Uses with `atOnce` have only one. */
  repaid?: number;
  /** Additional fields for the record in the bank's answers. */
  record?: Record<string, unknown>;
}

export interface LinePayment {
  at: number;
  cents: number;
  /** The part of the payment that is interest and fees, which doesn't reduce the debt. */
  interest?: number;
  text: string;
  trn?: string;
}

interface SkippedInstalment {
  dateInsertion: number;
  state: string;
  installmentExpire: number;
  amountSkipped: number;
  dateNextSkip: number;
}

export interface CreditLine {
  dossierNumber: string;
  /** The codes by which the app recognises the type of card or credit line. */
  general: GeneralData;
  limit: number;
  /** The agreed monthly instalment in cents. A smaller debt is paid off at once. */
  monthly: number;
  /** After a change of `monthly`: the old instalment, which still applies to instalments due until `due`. */
  unchanged?: { monthly: number; due: number };
  opened: number;
  expires: number;
  position: string;
  /** The reason for a block, or "00" if the line isn't blocked. */
  blocked: string;
  /** The IBAN of the account that pays the instalments. */
  iban: string;
  /** The customer pays the instalments with slips at the post office, not from the account. */
  paidBySlip?: boolean;
  /** The newest card comes first. */
  cards: PlasticCard[];
  /**
   * Wallet apps that contain the card. For wallets, a card has two numbers: purchases with the number "RA" are repaid
   * in instalments, purchases with "FM" at the end of the month.
   */
  wallets?: (WalletEntry & { refundType: string })[];
  uses: CardUse[];
  payments: LinePayment[];
  /** Skipped instalments, newest first. */
  skips: SkippedInstalment[];
  controls: CardControls;
  /** The lowest and highest monthly instalment that the customer can choose. The default is computed from the limit. */
  instalments?: [least: number, most: number];
  record?: Partial<RevolvingAccount>;
}

const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

/** The balance in cents, without pending movements. */
export const balanceOf = ({ movements }: Account) =>
  sum(movements.filter(({ pending }) => !pending).map(({ cents }) => cents));

/** The amount in cents that the customer can spend: the balance including pending movements. */
export const availableOn = ({ movements }: Account) => sum(movements.map(({ cents }) => cents));

export const owedOn = ({ uses, payments }: CreditLine) =>
  sum(uses.map(({ cents, cancelled = 0 }) => cents - cancelled)) -
  sum(payments.map(({ cents, interest = 0 }) => cents - interest));

export const availableOnLine = (line: CreditLine) => line.limit - owedOn(line);

const isUsable =
  (now: number) =>
  ({ blocked, expires }: PlasticCard) =>
    !blocked && expires > now;

/** Whether the customer can get a cash advance: only with a card that is neither blocked nor expired. */
export const lendsCash = ({ cards }: CreditLine, now: number): boolean => cards.some(isUsable(now));

/**
 * The card that the customer pays with. Until a new card is activated, this is still the old card. If no card can be
 * used, the newest one.
 */
export const cardInUse = ({ cards }: CreditLine, now: number): PlasticCard | undefined =>
  cards.find(isUsable(now)) ?? cards[0];

/** The credit line (Tolvena) that pays an account's purchases in instalments. */
export const lineBehind = (lines: CreditLine[], account?: Account): CreditLine | undefined =>
  lines.find(({ dossierNumber }) => dossierNumber === account?.record?.dossierInstallmentNumber);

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
 * Books pending movements after three days and moves their date to that day. So a statement that is already published
 * doesn't change: the movement appears on the next one.
 */
export function accountPending(customers: { accounts: Account[] }[], now: number): void {
  // Runs before every answer of the bank, so avoid building a list of all movements.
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

/** Makes an account. `name` is a unique text from which the account's numbers are generated. */
export const newAccount = (name: string, now: number, given: Partial<Account> = {}): Account => ({
  kind: 'current',
  // `ibanOf` generates the same 12 digits, so the IBAN ends with the dossier number.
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

/** Makes a credit line (Tolvena) that pays an account's purchases in instalments, and links it to the account. */
export function newTolvena(account: Account, now: number, given: Partial<CreditLine> = {}): CreditLine {
  const { iban } = account;
  const line = newLine(`tolvena ${iban}`, now, { ...plain, reference: 'XBD' }, { iban, ...given });
  account.record = { ...account.record, dossierInstallmentNumber: line.dossierNumber };
  return line;
}

/** Makes a Trivex credit line. Its reference is "LQZ", because the Trivex edition shows such a line on its home. */
export const newTrivexLine = (name: string, now: number, given: Partial<CreditLine> = {}): CreditLine =>
  newLine(name, now, { ...plain, trivex: 'S', reference: 'LQZ', cardDescription: 'BRIVELTO TRIVEX' }, given);

/** The expiry date of a debit card as a number in the format MMYY. */
export function expiryOf(time: number): number {
  const date = new Date(time);
  return (date.getMonth() + 1) * 100 + (date.getFullYear() % 100);
}
