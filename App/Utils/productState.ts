import type { BankAccount, DebitCardAccount, Dossier, Loan, RevolvingAccount, UserProducts } from '../Models/products';
import { getMonthYearExpirationDate, startOfDay } from './dates';

// Most of these go into `filter` as they are: none takes a second argument that an index could fill.

type Positioned = Pick<Dossier, 'dossierPosition'>;
type WithStatus = Pick<Dossier, 'status'>;

const isOneOf = (code: string | null | undefined, ...codes: string[]) => codes.includes(code ?? '');

const isHidden = (code: string | null | undefined) => isOneOf(code, 'SS', 'ANN', 'RE');

const isRequested = ({ dossierPosition }: Positioned): boolean => dossierPosition === 'INS';
const isSettled = ({ dossierPosition }: Positioned): boolean => dossierPosition === 'SOL';
const isVisible = ({ dossierPosition }: Positioned): boolean => !isHidden(dossierPosition);

/** Somebody else's account, on which the customer only acts. */
export const isActedFor = ({ ownership }: Pick<BankAccount, 'ownership'>): boolean => isOneOf(ownership, 'PRC', 'DEL');

/** An expiry of null counts as long past; a missing one never comes. */
const hasPassed = (expiry: string | number | null | undefined) => expiry !== undefined && Number(expiry) <= Date.now();

// The bank's credit cards

export function isEmptyRevolvingCardContGener({ contGener }: Pick<RevolvingAccount, 'contGener'>): boolean {
  if (!contGener) return true;
  const { cardType, pix, instBank, reference, rotativeCredit, cardDescription } = contGener;
  return [cardType, pix, instBank, reference, rotativeCredit, cardDescription].every((field) => field == null);
}

type CreditCard = Pick<RevolvingAccount, 'revolvingCard' | 'dossierPosition'>;

/** An account without a card has nothing that could expire. */
export function isCartaZyneraExpired({ revolvingCard }: CreditCard): boolean {
  const card = revolvingCard?.[0];
  return Boolean(card && (card.expiredCard || hasPassed(card.internalIdentifier?.expiringDate)));
}

const isMarkedBlocked = (account: CreditCard) =>
  Boolean(account.revolvingCard?.[0]?.blockedCard) && !isCartaZyneraExpired(account);

const waitsForActivation = ({ revolvingCard }: CreditCard) => revolvingCard?.[0]?.blockReason === 'W';

export const isCartaZyneraToBeActivated = (account: CreditCard): boolean =>
  isMarkedBlocked(account) && waitsForActivation(account);

export const isCartaZyneraBlocked = (account: CreditCard): boolean =>
  isMarkedBlocked(account) && !waitsForActivation(account);

export const isCartaZyneraRequestInProgress = isRequested;

export const isCartaZyneraActive = (account: CreditCard): boolean =>
  isVisible(account) && !isRequested(account) && !isCartaZyneraExpired(account) && !isMarkedBlocked(account);

// Revolving credit, privative and Trivex lines: one set of rules

type Line = Pick<RevolvingAccount, 'blockReason' | 'dossierPosition' | 'expirationDate'>;

const isLineExpired = ({ expirationDate }: Line): boolean =>
  expirationDate !== undefined && startOfDay(expirationDate ?? 0) < startOfDay(Date.now());

const isLineBlocked = (line: Line): boolean =>
  !isSettled(line) && !isOneOf(line.blockReason, '0', '00') && !isLineExpired(line);

export const isCreditoRotativoClosed = isSettled;
export const isCreditoRotativoExpired = isLineExpired;
export const isCreditoRotativoBlocked = isLineBlocked;
/** A reason of "0" is neither blocked nor active. */
export const isCreditoRotativoActive = ({ blockReason }: Line): boolean => blockReason === '00';
export const isCreditoRotativoVisibleFromUI = isVisible;

export const isLineaDiCreditoPrivativaBlocked = isLineBlocked;
export const isLineaDiCreditoPrivativaVisibleFromUI = isVisible;

export const isTrivexBlocked = isLineBlocked;
export const isTrivexActive = (line: Line): boolean => isVisible(line) && !isLineBlocked(line);

// Credit lines

export const isCreditLineVisibleFromUI = isVisible;

/**
 * Tolvena: the credit line by which payments from an account can be made in instalments, while it runs. When two lines
 * share its number, nobody knows which it is.
 */
export function findTolvena(
  account: Pick<BankAccount, 'dossierInstallmentNumber'> | null | undefined,
  products: Partial<UserProducts> | null | undefined,
): RevolvingAccount | undefined {
  const number = account?.dossierInstallmentNumber;
  const [line, another] =
    (number && products?.revolvingAccountLight?.filter((one) => one.dossierNumber === number)) || [];
  const isRunning = line?.dossierPosition && isVisible(line) && !isRequested(line) && !isSettled(line);
  return isRunning && !another ? line : undefined;
}

export const isCreditLineActived = (...asked: Parameters<typeof findTolvena>): boolean => !!findTolvena(...asked);

// Loans

type PersonalLoan = Pick<Loan, 'dossierPosition' | 'transferred'>;

export const isPrestitoPersonaleRequestInProgress = isRequested;
export const isPrestitoPersonaleClosed = (loan: PersonalLoan): boolean => isSettled(loan) && !loan.transferred;
/** Sold to somebody else. */
export const isPrestitoPersonaleCeduto = (loan: PersonalLoan): boolean => isSettled(loan) && Boolean(loan.transferred);
/** Also true of a sold loan: ask `isPrestitoPersonaleCeduto` first. */
export const isPrestitoPersonaleInCorso = (loan: PersonalLoan): boolean =>
  isVisible(loan) && !isRequested(loan) && !isPrestitoPersonaleClosed(loan);

export const isCessioneDelQuintoSaldato = isSettled;
export const isCessioneDelQuintoVisibleFromUI = isVisible;

// Debit and prepaid cards

type DebitCards = Pick<DebitCardAccount, 'debitCard' | 'dossierPosition'>;

export const isDebitCardActive = ({ debitCard }: DebitCards): boolean => isOneOf(debitCard?.[0]?.status, '0', '00');
export const isDebitCardToBeActivated = ({ debitCard }: DebitCards): boolean => debitCard?.[0]?.status === 'W';
export const isDebitCardRequestInProgress = (account: DebitCards): boolean =>
  isRequested(account) && !account.debitCard?.length;

/** A card is good until the last day of the month it names. */
export function isDebitCardExpired({ debitCard }: DebitCards): boolean {
  const expiry = String(debitCard?.[0]?.expirationDate ?? '');
  if (!expiry || expiry.length > 4) return false;
  const { month, year } = getMonthYearExpirationDate(expiry);
  const today = new Date();
  return Number(year) * 12 + Number(month) < (today.getFullYear() % 100) * 12 + today.getMonth() + 1;
}

export const checkPrepaidCardStatus = ({ status }: WithStatus, ...codes: string[]): boolean =>
  isOneOf(status, ...codes);

// Accounts: the current account has its code in `dossierPosition`, the deposit account in `status`

export const isContoCorrenteRequestInProgress = isRequested;
export const isContoCorrenteClosed = ({ dossierPosition }: Positioned): boolean => dossierPosition === 'CLO';
export const isContoCorrenteActive = (account: Positioned): boolean =>
  isVisible(account) && !isRequested(account) && !isContoCorrenteClosed(account);

export const isContoDepositoRequestInProgress = ({ status }: WithStatus): boolean => status === 'INS';
export const isContoDepositoClosed = ({ status }: WithStatus): boolean => isOneOf(status, 'CLO', 'SOL');
export const isContoDepositoActive = (account: WithStatus): boolean =>
  !isHidden(account.status) && !isContoDepositoRequestInProgress(account) && !isContoDepositoClosed(account);

// Policies of the Ondeva line

export const isPolizzaLiberaInStandBy = ({ status }: WithStatus): boolean => status === 'STB';
export const isPolizzaLiberaClosed = ({ status }: WithStatus): boolean => status === 'CLO';
