import { useState } from 'react';
import type { BankAccount } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import type { PageName } from '../../../Services/tracking';
import { accountTariff } from '../../Products/accountTariff';
import { checkInstantPaymentPermission } from './BonificoSepaService';
import { isUrgentPossible, methodCards, trackedType } from './methodsAndFees';
import type { TipoUrgenzaBonifico } from './methodsAndFees';
import { texts } from './texts';

interface Options {
  page: PageName;
  account?: BankAccount;
  /** The payee's IBAN. */
  iban?: string | null;
  cents: number | null;
  chosen?: TipoUrgenzaBonifico;
}

/** The methods with their fees, and the chosen method while it is available. */
export function useMethods({ page, account, iban, cents, chosen }: Options) {
  const at = { page, step_number: 2, step_name: texts.payee.question, extra: trackedType() };
  /**
   * Counts how often the customer has chosen a payee. After each choice, the fees and the payee's bank are checked
   * again.
   */
  const [requestCount, setRequestCount] = useState(0);
  const fees = accountTariff(account?.pricing ?? '');
  const tariff = useRead([...fees.key, requestCount], fees.ask, {
    waits: requestCount === 0 || !account,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ko get pricings',
        at,
        banner: texts.problems.fees,
        message: texts.problems.fees,
      }),
  });
  const permission = useRead(['instantReach', iban, requestCount], () => checkInstantPaymentPermission(iban ?? ''), {
    waits: requestCount === 0 || !iban,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ko check instant payment permission',
        at,
        message: texts.problems.instant,
      }),
  });
  /** Updated on each step: it may get too late for urgent transfers while the form is open. */
  const [canBeUrgent, setCanBeUrgent] = useState(() => isUrgentPossible());

  function checkTime(): boolean {
    const now = isUrgentPossible();
    setCanBeUrgent(now);
    return now;
  }

  const cards = methodCards({ cents: cents ?? 0, tariff: tariff.data, isReachable: permission.data, canBeUrgent });
  return {
    cards,
    isLoading: tariff.isLoading || permission.isLoading,
    /** The chosen method. Undefined if none is chosen, or if it isn't available any more. */
    method: cards.find(({ method, problem }) => method === chosen && !problem)?.method,
    /** For each chosen payee: requests the fees again, and whether the payee's bank accepts instant transfers. */
    requestAgain: () => setRequestCount((last) => last + 1),
    /** Checks the time again, and returns whether the bank still accepts urgent transfers. */
    checkTime,
    /** Checks the time again. Returns false if an urgent transfer is chosen and it is too late for it. */
    isStillPossible: () => checkTime() || chosen !== 'URGENTE',
  };
}
