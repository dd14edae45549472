import { useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import type { PageName } from '../../../Services/tracking';
import type { BankAccount } from '../../../Models/products';
import { accountTariff } from '../../ProductServices/accountTariff';
import { checkInstantPaymentPermission } from './BonificoSepaService';
import { isUrgentPossible, methodCards, typeOf } from './methods';
import type { TipoUrgenzaBonifico } from './methods';
import { texts } from './texts';

interface Question {
  page: PageName;
  account?: BankAccount;
  /** The payee's. */
  iban?: string | null;
  cents: number | null;
  chosen?: TipoUrgenzaBonifico;
}

/** How the transfer can be sent, at which price, and how the customer wants it sent, as long as it can be. */
export function useMethods({ page, account, iban, cents, chosen }: Question) {
  const at = { page, step_number: 2, step_name: texts.payee.question, extra: typeOf() };
  /** How often the customer has settled for a payee: each time the bank is asked anew. */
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
  /** Read at each step: it ends while the customer thinks about it. */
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
    /** What can't be done is no choice any more. */
    method: cards.find(({ method, problem }) => method === chosen && !problem)?.method,
    /** What is known of another payee, or from before, counts no more. */
    ask: () => setRound((last) => last + 1),
    /** Whether an urgent transfer still gets there today. */
    checkTime,
    /** Looks at the clock, and says whether the method will still do. */
    isStillPossible: () => checkTime() || chosen !== 'URGENTE',
  };
}
