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

/** Offers to pay an order in instalments through the account's credit line, or gives the reason for a refusal. */

const TAN = 9.9;
const REDUCED_TAN = 4.9;

export const planOver = (cents: number, months: number, tan = TAN): RepaymentPlan => {
  const monthly = instalmentOf({ funded: cents, tan, months });
  const taeg = ((1 + tan / 1200) ** 12 - 1) * 100;
  return { months, monthly, total: monthly * months, tan, taeg: Math.round(taeg * 100) / 100 };
};

/**
 * The first letter of refusal codes that depend on the kind of payment: "P" for postal slips, "S" for MAVs, "W" for
 * transfers.
 */
const reasonPrefix = ({ kind }: NewOrder) => (kind === 'slip' ? 'P' : kind === 'mav' ? 'S' : 'W');

const sections: Record<string, string> = { slip: 'postal-bill', mav: 'mav-rav' };

/** The bank's own account. Debts to the bank can't be paid in instalments. */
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
  // Only orders for the first possible day can be paid in instalments. On a Saturday, that day is Monday.
  if (startOfDay(day) > startOfDay(getFirstDate(null, { ...kinds[order.kind].days, now }))) return `${letter}02`;
  if (accounts.some(({ iban }) => iban === payee.iban)) return 'W03';
  if (payee.iban === bankIban) return `${letter}04`;
  if (availableOnLine(line) < cents) return 'A02';
  return hasTooManyPlans(line) ? 'A04' : '';
}

/**
 * The first part of `installableReason`: "97" if the account can't pay the fees, "99" if it can't pay the whole amount
 * at once. A refusal code can follow.
 */
function shortageCode({ accounts }: Customer, { payer, cents, fees = 0 }: NewOrder): string {
  const account = accounts.find(({ dossierNumber }) => dossierNumber === payer);
  const available = account ? availableOn(account) : 0;
  if (available < fees) return '97';
  return available < cents + fees ? '99' : '';
}

const planRecord = ({ months, monthly, total, tan, taeg }: RepaymentPlan) => ({
  monthLife: months,
  monthlyCentAmount: monthly,
  totalCentAmount: total,
  tan: Math.round(tan * 100),
  taeg: Math.round(taeg * 100),
});

export type PlanRecord = ReturnType<typeof planRecord>;

/** The plans on offer. Two of them have 12 months, so the app can't identify a plan by its duration alone. */
const plansFor = (cents: number) => [
  ...[3, 6, 10, 12].map((months) => planOver(cents, months)),
  planOver(cents, 12, REDUCED_TAN),
  ...[18, 24].map((months) => planOver(cents, months)),
];

/** The `installment` field of an answer. `isPaid`: the account has already paid, so its balance isn't checked. */
export function offerInstalments(customer: Customer, order: NewOrder, now: number, isPaid = false) {
  const reason = refusalReason(customer, order, now);
  return {
    installableFlag: !reason,
    installableReason: (isPaid ? '' : shortageCode(customer, order)) + reason,
    section: sections[order.kind] ?? null,
    repaymentPlans: { repaymentPlan: reason ? [] : plansFor(order.cents).map(planRecord) },
  };
}

/** The bank's own data for the plan that the app sent with a payment. Undefined if the bank doesn't offer this plan. */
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
