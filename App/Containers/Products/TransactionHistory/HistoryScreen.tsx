import { useEffect, useState } from 'react';
import type { StatoPratica } from '../../../Models/loans';
import { writeLog } from '../../../Services/logging';
import { getStatoPratica } from '../../../Services/sharedCalls';
import { actions, store } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { isAccountList, movementLists } from './movementLists';
import { TransactionHistory } from './TransactionHistory';

export interface HistoryParams {
  numeroPratica?: string;
  /** The card's expiry. */
  scadenzaCarta?: string | number | null;
  /** Where the caller knows it already. */
  statoPratica?: StatoPratica | null;
}

/** What the servlets know of a card, a line or a loan. The list doesn't wait for it. */
function useStatoPratica(dossierNumber: string, known: StatoPratica | null | undefined, needed: boolean) {
  const [state, setState] = useState(known);
  const due = needed && !known;
  useEffect(() => {
    if (!due) return;
    let awaited = true;
    getStatoPratica<StatoPratica>(dossierNumber).then(
      (answer) => awaited && setState(answer?.objReturn[0]),
      (error) => {
        writeLog('ERROR', 'CreditCardTransactionHistory : KO stato pratica', error);
        store.dispatch(actions.handleApiError({ mainMessage: ErrorMessages['appjson.generic'] }));
      },
    );
    return () => {
      awaited = false;
    };
  }, [due, dossierNumber]);
  return state;
}

/** The screen of one product's list. */
export function historyScreen(name: keyof typeof movementLists) {
  const list = movementLists[name];
  return function HistoryScreen({ route }: { route: { params?: HistoryParams } }) {
    const { numeroPratica = '', scadenzaCarta, statoPratica } = route.params ?? {};
    const state = useStatoPratica(numeroPratica, statoPratica, !isAccountList(list));
    return (
      <TransactionHistory list={list} dossierNumber={numeroPratica} scadenza={scadenzaCarta} statoPratica={state} />
    );
  };
}
