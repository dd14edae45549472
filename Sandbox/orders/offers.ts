import { getFirstDate } from '../../App/Utils/calendar';
import { startOfDay } from '../../App/Utils/dates';
import { MIN_INSTALMENTS_AMOUNT } from '../../App/Utils/installments';
import type { Customer } from '../customer';
import { instalmentOf } from '../loans';
import { ibanOf } from '../identifiers';
import { availableOn, availableOnLine, lineBehind } from '../products';
import type { RepaymentPlan } from '../products';
import { hasTooManyPlans } from '../repayments';
import type { NewOrder } from './index';
import { kinds } from './kinds';

/** Whether an account's credit line would pay for something in instalments, in which ones, or why not. */

const TAN = 9.9;
const REDUCED_TAN = 4.9;

export const planOver = (cents: number, months: number, tan = TAN): RepaymentPlan => {
  const monthly = instalmentOf({ funded: cents, tan, months });
  const taeg = ((1 + tan / 1200) ** 12 - 1) * 100;
  return { months, monthly, total: monthly * months, tan, taeg: Math.round(taeg * 100) / 100 };
};

/** Transfers, slips and MAVs each begin their reasons with a letter of their own. */
const reasonPrefix = ({ kind }: NewOrder) => (kind === 'slip' ? 'P' : kind === 'mav' ? 'S' : 'W');

const sections: Record<string, string> = { slip: 'postal-bill', mav: 'mav-rav' };

/** The account on which the bank itself is paid: nobody pays their debts with new ones. */
export const bankIban = ibanOf('Zynera Zuziv');

function refusalReason({ accounts, lines }: Customer, order: NewOrder, now: number): string {
  const { payer, payee, cents, day = now } = order;
  const letter = reasonPrefix(order);
  const line = lineBehind(
    lines,
    accounts.find(({ dossierNumber }) => dossierNumber === payer),
  );
  if (!line || line.position !== 'OK' || line.blocked !== '00') return 'A01';
  if (cents < MIN_INSTALMENTS_AMOUNT) return `${letter}01`;
  // Only what is paid on the first day that will do: on a Saturday that is Monday.
  if (startOfDay(day) > startOfDay(getFirstDate(null, { ...kinds[order.kind].days, now }))) return `${letter}02`;
  if (accounts.some(({ iban }) => iban === payee.iban)) return 'W03';
  if (payee.iban === bankIban) return `${letter}04`;
  if (availableOnLine(line) < cents) return 'A02';
  return hasTooManyPlans(line) ? 'A04' : '';
}

/** Before the reason: the account can't pay the whole at once ("99"), or not even the fees ("97"). */
function shortageCode({ accounts }: Customer, { payer, cents, fees = 0 }: NewOrder): string {
  const account = accounts.find(({ dossierNumber }) => dossierNumber === payer);
  const available = account ? availableOn(account) : 0;
  if (available < fees) return '97';
  return available < cents + fees ? '99' : '';
}

/** As the services send it. */
const planRecord = ({ months, monthly, total, tan, taeg }: RepaymentPlan) => ({
  monthLife: months,
  monthlyCentAmount: monthly,
  totalCentAmount: total,
  tan: Math.round(tan * 100),
  taeg: Math.round(taeg * 100),
});

export type PlanRecord = ReturnType<typeof planRecord>;

/** Two plans of the same length: the app must not take the one for the other. */
const plansFor = (cents: number) => [
  ...[3, 6, 10, 12].map((months) => planOver(cents, months)),
  planOver(cents, 12, REDUCED_TAN),
  ...[18, 24].map((months) => planOver(cents, months)),
];

/** The `installment` of an answer. What has been paid already (`isPaid`) needs nothing of the account any more. */
export function offerInstalments(customer: Customer, order: NewOrder, now: number, isPaid = false) {
  const reason = refusalReason(customer, order, now);
  return {
    installableFlag: !reason,
    installableReason: (isPaid ? '' : shortageCode(customer, order)) + reason,
    section: sections[order.kind] ?? null,
    repaymentPlans: { repaymentPlan: reason ? [] : plansFor(order.cents).map(planRecord) },
  };
}

/** The plan that comes back with a payment, as the bank works it out. Undefined unless it is offered exactly so. */
export const chosenPlan = (
  customer: Customer,
  order: NewOrder,
  now: number,
  chosen?: Partial<PlanRecord> | null,
): RepaymentPlan | undefined => {
  if (!chosen || refusalReason(customer, order, now)) return undefined;
  const fields = Object.entries(chosen);
  return plansFor(order.cents).find((plan) => {
    const offered: Record<string, number> = planRecord(plan);
    return fields.every(([field, value]) => offered[field] === value);
  });
};
