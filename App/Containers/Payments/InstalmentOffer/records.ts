import { formatEuros } from '../../../Utils/amounts';
import type { InstallmentVerdict } from '../../../Utils/installments';

/** An instalment plan. The app sends the chosen one back to the bank unchanged. */
export interface RepaymentPlan {
  monthLife?: number | null;
  monthlyCentAmount?: number | null;
  /** Hundredths of a percentage point. */
  tan?: number | null;
  taeg?: number | null;
  totalCentAmount?: number | null;
}

export interface InstalmentAnswer extends InstallmentVerdict {
  section?: 'postal-bill' | 'mav-rav' | null;
  repaymentPlans?: { repaymentPlan?: RepaymentPlan[] | null } | null;
}

/** What the customer chooses when they pay the whole at once; any other choice is a plan's `planKey`. */
export const AT_ONCE = 'atOnce';

/** Names a plan. The bank gives plans no identifier, and two plans may have the same length but different rates. */
export const planKey = ({ monthLife, monthlyCentAmount, tan, taeg, totalCentAmount }: RepaymentPlan): string =>
  [monthLife, monthlyCentAmount, tan, taeg, totalCentAmount].join(' ');

/** The chosen plan, if it is still offered. */
export const findPlan = (plans: RepaymentPlan[], choice: string | undefined): RepaymentPlan | undefined =>
  plans.find((plan) => planKey(plan) === choice);

/** How a summary writes the chosen plan: "6 rate da 102,92 €". */
export const planText = ({ monthLife, monthlyCentAmount }: RepaymentPlan): string =>
  `${monthLife} rate da ${formatEuros(monthlyCentAmount)}`;
