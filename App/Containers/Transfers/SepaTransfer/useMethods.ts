import { useState } from 'react';
import type { BankAccount } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import type { PageName } from '../../../Services/tracking';
import { accountTariff } from '../../Products/accountTariff';
import { checkInstantPaymentPermission } from './BonificoSepaService';
import { isUrgentPossible, methodCards, typeOf } from './methods';
import type { TipoUrgenzaBonifico } from './methods';
import { texts } from './texts';

interface Question {
  page: PageName;
  account?: BankAccount;
  /** The payee's IBAN. */
  iban?: string | null;
  cents: number | null;
  chosen?: TipoUrgenzaBonifico;
}

/** The methods with their fees, and the chosen one while it is available. */
export function useMethods({ page, account, iban, cents, chosen }: Question) {
  const at = { page, step_number: 2, step_name: texts.payee.question, extra: typeOf() };
  /** Counts the chosen payees: each one needs a new request. 0: none yet. */
  const [round, setRound] = useState(0);
  const fees = accountTariff(account?.pricing ?? '');
  const tariff = useRead([...fees.key, round], fees.ask, {
    waits: round === 0 || !account,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ko get pricings',
        at,
        banner: texts.problems.fees,
        message: texts.problems.fees,
      }),
  });
  const reach = useRead(['instantReach', iban, round], () => checkInstantPaymentPermission(iban ?? ''), {
    waits: round === 0 || !iban,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ko check instant payment permission',
        at,
        message: texts.problems.instant,
      }),
  });
  /** Updated at each step: urgent transfers may end while the form is open. */
  const [canBeUrgent, setCanBeUrgent] = useState(() => isUrgentPossible());

  function checkTime(): boolean {
    const now = isUrgentPossible();
    setCanBeUrgent(now);
    return now;
  }

  const cards = methodCards({ cents: cents ?? 0, tariff: tariff.data, isReachable: reach.data, canBeUrgent });
  return {
    cards,
    isLoading: tariff.isLoading || reach.isLoading,
    /** Undefined if the chosen method isn't available any more. */
    method: cards.find(({ method, problem }) => method === chosen && !problem)?.method,
    /** Requests fees and reachability again, for a new payee. */
    ask: () => setRound((last) => last + 1),
    /** Updates and returns whether urgent transfers are still accepted. */
    checkTime,
    /** Updates the time, and returns whether the chosen method is still available. */
    isStillPossible: () => checkTime() || chosen !== 'URGENTE',
  };
}
