import { useRef, useState } from 'react';
import { isBankFailure } from '../../../Models/bank';
import type { AccountTransaction } from '../../../Models/movements';
import { trackError } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { Period } from '../../../Utils/periods';
import { coversLastMonth, sumLastMonth } from './filters';
import { isAccountList } from './movementLists';
import type { MovementList } from './movementLists';
import { readAccount, readCredit } from './readMovements';
import type { Answer } from './readMovements';

function useAccount({ product }: MovementList, dossierNumber: string) {
  const current = useSelector(userSelectors.getBankAccountLightSingle(dossierNumber));
  const deposit = useSelector(userSelectors.getDepositAccountLightSingle(dossierNumber));
  return product === 'C_DEP' ? deposit : current;
}

function report(page: PageName, reason: unknown): void {
  const errorMessage = getErrorMessage(reason);
  const errorName = isBankFailure(reason) ? reason.errors[0]?.errorCode : undefined;
  trackError(page, { step_number: 1, step_name: 'Lista movimenti', errorMessage, errorName });
  store.dispatch(
    actions.handleApiError({ mainMessage: 'Si è verificato un errore nel caricamento della lista movimenti.' }),
  );
}

/** A product's movements as the bank has them now. */
export function useMovements(list: MovementList, dossierNumber: string) {
  const account = useAccount(list, dossierNumber);
  const [answer, setAnswer] = useState<Answer>({ movements: [] });
  const [lastMonth, setLastMonth] = useState({ income: 0, expense: 0 });
  const [isLoadingList, setIsLoadingList] = useState(true);
  const loads = useRef(0);
  const notBooked = useRef<AccountTransaction[]>(undefined);

  async function ask(period: Period): Promise<Answer> {
    if (!isAccountList(list)) return readCredit(dossierNumber, list.repayment);
    if (!account) return { movements: [], failure: { reason: new Error(`No account ${dossierNumber}`) } };
    return readAccount({ ...account, deposit: list.product === 'C_DEP' }, period, notBooked.current);
  }

  async function read(period: Period): Promise<void> {
    const number = (loads.current += 1);
    const now = await ask(period);
    // Another question has been asked meanwhile: its answer counts.
    if (number !== loads.current) return;
    notBooked.current = now.notBooked;
    const { failure, movements } = now;
    const lost = failure && !failure.partial;
    // With the session over there is nothing to say: the login shows.
    if (failure?.reason) report(list.page, failure.reason);
    if (!lost && coversLastMonth(period)) setLastMonth(sumLastMonth(movements));
    setAnswer((before) => (lost && before.movements.length ? { ...before, failure } : now));
    setIsLoadingList(false);
  }

  return {
    ...answer,
    account,
    lastMonth,
    isLoadingList,
    /** Asks for other rows than those that show. */
    load(period: Period): void {
      setIsLoadingList(true);
      void read(period);
    },
    /** Asks for the same once more; meanwhile they stay. */
    refresh(period: Period): void {
      notBooked.current = undefined;
      void read(period);
    },
  };
}
