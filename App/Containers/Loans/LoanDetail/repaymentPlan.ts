import { isBankFailure } from '../../../Models/bank';
import type { DettaglioPraticaEvasta, StatoPratica } from '../../../Models/loans';
import type { Read } from '../../../Services/reads';

const plans = {
  flexible: 'Flessibile con cambio e/o salto rata',
  variable: 'Rata Variabile',
  balloon: 'Maxirata',
  fixed: 'Rata Fissa',
};

/** The bank refuses to speak of a loan whose instalments are fixed. */
export const isFixed = (failure: unknown): boolean => isBankFailure(failure) && failure.returnCodeList.includes('99');

interface KnownOfLoan {
  /** The loan's contract allows for changes. */
  praticaEvasta?: boolean | null;
  state: StatoPratica | null | undefined;
  option: Pick<Read<DettaglioPraticaEvasta | null>, 'data' | 'failure'>;
}

/** How a loan is paid back, in words; nothing while the bank hasn't said. */
export function repaymentPlan({ praticaEvasta, state, option: { data, failure } }: KnownOfLoan): string | undefined {
  if (isFixed(failure)) return plans.fixed;
  if (data === undefined) return undefined;
  if (praticaEvasta && data) return plans.flexible;
  if (state?.statoClassico?.evoluto) return plans.variable;
  return state?.statoClassico?.maxirata ? plans.balloon : plans.fixed;
}
