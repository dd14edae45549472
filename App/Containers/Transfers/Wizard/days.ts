import { getCurrentDate } from '../../../Utils/calendar';
import { printDate, printDateWithoutDay } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { dayProblem, dayRules, firstMoment, nextPossibleDay } from '../../Payments/executionDay';
import type { PayeeKind } from '../../Payments/Payee/payee';
import { reasonProblems } from '../../Payments/ReasonField';
import { lastMonthOf, periodicities } from '../../Payments/RecurringPlan/plan';
import type { PeriodicityType, PlanInput } from '../../Payments/RecurringPlan/plan';
import type { TransferDetail } from '../../Payments/TransferRecords';
import { isUrgentPossible } from '../SepaTransfer/methodsAndFees';

const rule = dayRules.transfer;

/** The first day on which the bank makes transfers, from the given day on. Default: from today on. */
export const firstDay = (from?: DateLike | null): number => firstMoment(rule, from ?? undefined);

/** Whether the customer chooses the execution day. Other kinds are made as soon as possible or as planned. */
export const hasDay = (kind: PayeeKind): boolean => kind === 'sepa' || kind === 'taxRelief';

export const setDay = (day: number): number => nextPossibleDay(rule, day);

/** Whether a transfer can be urgent. Urgent transfers are only possible for today, before noon. */
export const isUrgentOffered = (day: number, now = getCurrentDate()): boolean =>
  printDate(day) === printDate(now) && isUrgentPossible(now);

const reasons = {
  sepa: reasonProblems.transfer,
  extraSepa: reasonProblems.extraSepaTransfer,
  taxRelief: reasonProblems.taxRelief,
  standingOrder: reasonProblems.standingOrder,
};

export const findReasonProblem = (kind: PayeeKind) => reasons[kind];

/** The first error message of the step for the reason and the day. */
export const termsProblem = (kind: PayeeKind, { reason, day }: { reason: string; day: number }): string | undefined =>
  reasons[kind](reason) ?? (hasDay(kind) ? dayProblem(day, rule) : undefined);

const isPeriodicity = (name: string | null | undefined): name is PeriodicityType =>
  !!name && Object.hasOwn(periodicities, name);

/** The plan of an old standing order, in the format of the form. */
export function oldPlanOf({ recurringPlan }: TransferDetail = {}): PlanInput {
  const { periodicity, fixedChargeCurrencyDate: day, firstPaymentDate } = recurringPlan ?? {};
  return {
    day: day ? String(Number(day)) : undefined,
    periodicity: isPeriodicity(periodicity) ? periodicity : undefined,
    first: printDateWithoutDay(firstPaymentDate),
    last: printDateWithoutDay(lastMonthOf(recurringPlan)),
  };
}
