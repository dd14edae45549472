import { isBankFailure } from '../../../Models/bank';
import type { DettaglioPraticaEvasta, StatoPratica } from '../../../Models/loans';
import type { Read } from '../../../Services/reads';

const plans = {
  flexible: 'Flessibile con cambio e/o salto rata',
  variable: 'Rata Variabile',
  balloon: 'Maxirata',
  fixed: 'Rata Fissa',
};

/** Whether the bank refused to list a loan's options because its instalments are fixed (code 99). */
export const isFixed = (failure: unknown): boolean => isBankFailure(failure) && failure.returnCodeList.includes('99');

interface LoanFacts {
  /** The loan's contract allows the customer to change instalments. */
  praticaEvasta?: boolean | null;
  state: StatoPratica | null | undefined;
  option: Pick<Read<DettaglioPraticaEvasta | null>, 'data' | 'failure'>;
}

/** Describes how the loan is repaid; undefined if the bank hasn't answered. */
export function repaymentPlan({ praticaEvasta, state, option: { data, failure } }: LoanFacts): string | undefined {
  if (isFixed(failure)) return plans.fixed;
  if (data === undefined) return undefined;
  if (praticaEvasta && data) return plans.flexible;
  if (state?.statoClassico?.evoluto) return plans.variable;
  return state?.statoClassico?.maxirata ? plans.balloon : plans.fixed;
}
