import type { AccountTransaction } from '../../../Models/movements';
import { centsOf } from '../../../Utils/amounts';
import { getCauseText } from '../../../Utils/causes';
import { formatDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { counterpartyOf } from '../../../Utils/movementRows';

/** A movement as the bank lists it, with what goes back to the bank when it is to be paid in instalments. */
export interface ListedMovement extends Omit<AccountTransaction, 'executionDate'> {
  executionDate?: DateLike | null;
  /** The cause in words, where the bank gives them. */
  abiCausalDes?: string | null;
  currency?: string | null;
  status?: string | null;
  refCode?: string | null;
}

/** A movement that can be paid in instalments. */
export interface InstalableMovement extends Omit<ListedMovement, 'amount' | 'executionDate'> {
  /** Cents. Below zero only where the bank hasn't booked it yet. */
  amount: number;
  executionDate: number;
  descForView: string;
  /** The shop, where the name above says only how it was paid. */
  counterparty?: string;
  /** "unccounted" is how the bank's services spell it. */
  paymentType: 'accounted' | 'unccounted';
}

/** A movement that is paid in instalments. Amounts are cents, rates hundredths of a percentage point. */
export interface InstalledMovement {
  description?: string | null;
  executionDate?: DateLike | null;
  fundedAmount?: number | null;
  installmentsNumber?: number | null;
  installmentAmount?: number | null;
  firstInstallmentDate?: DateLike | null;
  tan?: number | null;
  taeg?: number | null;
  /** All that is to be paid back. */
  amount?: number | null;
}

const HOUR = 3_600_000;

/**
 * The bank gives days as midnight, here or in London. Six hours later it is the same day in both, and across the ocean.
 * A moment with a time of its own stays as it is, or an evening's purchase would stand under the next day.
 */
export function toDay(value: DateLike | null | undefined): number {
  const date = new Date(value ?? NaN);
  const isMidnight = date.getTime() % HOUR === 0 && [22, 23, 0].includes(date.getUTCHours());
  return date.getTime() + (isMidnight ? 6 * HOUR : 0);
}

/** "BONIFICO A VOSTRO FAVORE" as "Bonifico a vostro favore". */
const calm = (text: string) => text.charAt(0) + text.slice(1).toLowerCase();

function toAccounted(movement: ListedMovement): InstalableMovement {
  const { abiCausal, provenanceCode, shortDescription, currencyDate, amount, executionDate } = movement;
  const cause = getCauseText(abiCausal, provenanceCode);
  const abiCausalDes = cause === undefined ? movement.abiCausalDes : calm(cause);
  return {
    ...movement,
    amount: Math.abs(centsOf(amount)),
    abiCausalDes,
    currencyDate: formatDate(currencyDate),
    executionDate: toDay(executionDate),
    descForView: shortDescription || abiCausalDes || '',
    counterparty: shortDescription ? undefined : counterpartyOf(movement),
    paymentType: 'accounted',
  };
}

const toUnaccounted = (movement: ListedMovement): InstalableMovement => ({
  ...movement,
  amount: centsOf(movement.amount),
  executionDate: toDay(movement.executionDate),
  descForView: movement.abiCausalDes || movement.reason || '',
  paymentType: 'unccounted',
});

/** What nobody can date comes last. */
const newestFirst = <Item extends { executionDate: number }>(list: Item[]): Item[] =>
  list.toSorted((a, b) => (b.executionDate || 0) - (a.executionDate || 0));

const LEAST = 10_00;

/** Those that the bank lets pay in instalments, newest first. */
export const toInstalable = (
  booked: ListedMovement[] | null | undefined,
  notBooked: ListedMovement[] | null | undefined,
): InstalableMovement[] =>
  newestFirst(
    [...(booked ?? []).map(toAccounted), ...(notBooked ?? []).map(toUnaccounted)].filter(
      ({ installmentFlag, amount }) => installmentFlag && Math.abs(amount) >= LEAST,
    ),
  );

export const toInstalled = (list: InstalledMovement[] | null | undefined) =>
  newestFirst(
    (list ?? []).map((movement) => ({
      ...movement,
      description: (movement.description ?? '').replaceAll(/\s{2,}/g, ' '),
      executionDate: toDay(movement.executionDate),
    })),
  );
