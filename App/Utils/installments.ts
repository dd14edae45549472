/** What a credit line pays back in instalments: no less than this, in cents, and so many payments at a time. */
export const LEAST_IN_INSTALMENTS = 100_00;
export const MOST_PLANS = 5;

/** Whether the bank lets a slip be paid in instalments, and if not, why. */
export interface InstallmentVerdict {
  installableFlag?: boolean | null;
  installableReason?: string | null;
}

interface InstallmentViewRules {
  immediateDisabled: boolean;
  repaymentRadiosDisabled: boolean;
}

const BALANCE_TOO_LOW = '99';

/** Which ways to pay a slip the customer can choose. */
export const manageRepaymentPlanDisplay = (verdict: InstallmentVerdict | null | undefined): InstallmentViewRules => ({
  immediateDisabled: Boolean(verdict?.installableFlag) && verdict?.installableReason === BALANCE_TOO_LOW,
  repaymentRadiosDisabled: !verdict?.installableFlag,
});
