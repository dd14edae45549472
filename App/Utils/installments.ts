/** The smallest amount, in cents, that the customer can pay in instalments with a credit line. */
export const MIN_INSTALMENTS_AMOUNT = 100_00;
export const MAX_INSTALMENT_PLANS = 5;

/** The bank's answer whether the customer can pay a payment slip in instalments. */
export interface InstallmentVerdict {
  installableFlag?: boolean | null;
  installableReason?: string | null;
}

interface InstallmentViewRules {
  immediateDisabled: boolean;
  repaymentRadiosDisabled: boolean;
}

const BALANCE_TOO_LOW = '99';

/** Decides whether the customer can pay a payment slip at once, in instalments, or both. */
export const manageRepaymentPlanDisplay = (verdict: InstallmentVerdict | null | undefined): InstallmentViewRules => ({
  immediateDisabled: Boolean(verdict?.installableFlag) && verdict?.installableReason === BALANCE_TOO_LOW,
  repaymentRadiosDisabled: !verdict?.installableFlag,
});
