import { formatEuros } from '../../../Utils/amounts';
import type { InstallmentVerdict } from '../../../Utils/installments';

/** An instalment plan from the bank. The app sends the chosen plan back unchanged. */
export interface RepaymentPlan {
  monthLife?: number | null;
  monthlyCentAmount?: number | null;
  /** `tan` and `taeg` are in hundredths of a percentage point. */
  tan?: number | null;
  taeg?: number | null;
  totalCentAmount?: number | null;
}

export interface InstalmentAnswer extends InstallmentVerdict {
  section?: 'postal-bill' | 'mav-rav' | null;
  repaymentPlans?: { repaymentPlan?: RepaymentPlan[] | null } | null;
}

/** The choice to pay the full amount at once. Any other choice is a plan's `planKey`. */
export const AT_ONCE = 'atOnce';

/** Identifies a plan: the bank sends no identifier, and two plans of the same length may have different rates. */
export const planKey = ({ monthLife, monthlyCentAmount, tan, taeg, totalCentAmount }: RepaymentPlan): string =>
  [monthLife, monthlyCentAmount, tan, taeg, totalCentAmount].join(' ');

/** The chosen plan, if it is still offered. */
export const findPlan = (plans: RepaymentPlan[], choice: string | undefined): RepaymentPlan | undefined =>
  plans.find((plan) => planKey(plan) === choice);

/** The text of the chosen plan in a payment's summary, for example "6 rate da 102,92 €". */
export const planText = ({ monthLife, monthlyCentAmount }: RepaymentPlan): string =>
  `${monthLife} rate da ${formatEuros(monthlyCentAmount)}`;
