import type { InstallmentVerdict } from '../../../Utils/installments';

/** A way to pay back an amount. The chosen one goes back to the bank whole. */
export interface RepaymentPlan {
  monthLife?: number | null;
  monthlyCentAmount?: number | null;
  /** Hundredths of a percentage point. */
  tan?: number | null;
  taeg?: number | null;
  totalCentAmount?: number | null;
}

/** Whether a payment can be made in instalments, and in which. */
export interface InstalmentAnswer extends InstallmentVerdict {
  section?: 'postal-bill' | 'mav-rav' | null;
  repaymentPlans?: { repaymentPlan?: RepaymentPlan[] | null } | null;
}
