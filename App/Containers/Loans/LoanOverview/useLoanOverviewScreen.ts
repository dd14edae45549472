import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isBankFailure } from '../../../Models/bank';
import { useHomeTabSelected } from '../../../Services/homeTabs';
import { writeLog } from '../../../Services/logging';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { trackPushEvent } from '../../../Services/pushEvents';
import { trackError } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { ServiceKey } from '../../../Utils/productCatalog';
import { isTrivexApp } from '../../../Utils/settings';
import type { GenericProduct, LoanCardType } from '../../Products/genericProducts';
import type { OverviewHandle } from '../../Products/OverviewContainer';
import { useLoanProducts } from '../../Products/useLoanProducts';
import { useProductInView } from '../../Products/useProductInView';
import { useReturn } from '../../Products/useReturn';

export type LoanProduct = GenericProduct<LoanCardType>;
type Line = GenericProduct<'LC' | 'CR' | 'LCP' | 'VQ'>;

/** Requests have no card here, nor loans that came to nothing. The Trivex edition is about its lines only. */
const isShown = (product: GenericProduct<LoanCardType | 'REQUEST_IN_PROGRESS'>): product is LoanProduct =>
  product.type !== 'REQUEST_IN_PROGRESS' &&
  (isTrivexApp() ? product.type === 'VQ' : product.type !== 'PP' || product.state !== 'UNKNOWN');

const isLine = (loan: LoanProduct): loan is Line => loan.type !== 'PP' && loan.type !== 'CQS';

const movementServices: Record<Line['type'], ServiceKey> = {
  LC: 'LC_MOVIMENTI',
  CR: 'CR_MOVIMENTI',
  LCP: 'LCP_MOVIMENTI',
  VQ: 'VQ_MOVIMENTI',
};

const page = 'homebanking.prodotti.prestitoPersonale.overview';

const report = (log: string) => (error: unknown) => {
  writeLog('ERROR', log, error);
  trackError(page, {
    step_number: 1,
    step_name: 'Prestito personale',
    errorMessage: getErrorMessage(error),
    errorName: isBankFailure(error) ? error.code : undefined,
  });
};

function openAllMovements({ type, product, statoPratica }: Line): void {
  const numeroPratica = product.dossierNumber;
  if (type === 'LC') navigate('CreditLineTransactionHistory', { numeroPratica, scadenzaCarta: null });
  else if (type === 'CR') navigate('RotativeCreditTransactionHistory', { numeroPratica });
  else if (type === 'LCP') navigate('PrivativeCreditLineTransactionHistory', { numeroPratica, statoPratica });
  else navigate('TrivexTransactionHistory', { numeroPratica, statoPratica });
}

export function useLoanOverviewScreen() {
  const { genericProducts, resetState, ...ask } = useLoanProducts();
  const products = genericProducts.filter(isShown);
  const view = useProductInView('loan', products, ({ product }, { dossierNumber }) =>
    Boolean(dossierNumber && product.dossierNumber === dossierNumber),
  );
  const { selected } = view;
  const { getIsServiceEnabled } = useProductServices();
  /** The product whose movements did not come. */
  const [failed, setFailed] = useState<string | null>(null);
  /** Counts the customer's returns: each time what may have changed is asked for anew. */
  const [visits, setVisits] = useState(0);

  const loadMovements = (line: Line) =>
    ask.getLoanTransactions(line).then(
      () => setFailed(null),
      (error) => {
        setFailed(line.id);
        const mainMessage = 'Si è verificato un errore nel caricamento della lista movimenti.';
        store.dispatch(actions.handleApiError({ mainMessage }));
        report('ko get transaction list prestiti')(error);
      },
    );

  const load = useEffectEvent(() => {
    if (!selected) return;
    const isRunning = selected.type !== 'PP' || selected.state === 'ACTIVE' || selected.state === 'REQUEST_IN_PROGRESS';
    if (isRunning) ask.getLoanDetails(selected).catch(report('ko getStatoPratica'));
    if (isLine(selected)) void loadMovements(selected);
    if (selected.type === 'VQ') {
      ask.getTrivexRates(selected).catch((error) => writeLog('ERROR', 'ko get trivex rate', error));
    }
    if (selected.type === 'PP' && selected.state === 'ACTIVE') {
      void ask.getPrestitoPersonaleOpzioniFlessibili(selected);
      trackPushEvent('consultazione-saldo', { PRODOTTO: 'PP', NUMERO_PRATICA: selected.product.dossierNumber });
    }
  });
  const selectedId = selected?.id;
  useEffect(() => load(), [selectedId, visits]);
  useReturn(() => {
    resetState();
    setVisits(visits + 1);
  });

  const container = useRef<OverviewHandle>(null);
  useHomeTabSelected('loan', () => container.current?.scrollToTop());

  const retry = (line: Line) => {
    setFailed(null);
    void loadMovements(line);
  };

  const listed = selected && isLine(selected) && getIsServiceEnabled(movementServices[selected.type]) ? selected : null;
  const hasFailed = listed !== null && failed === listed.id;
  return {
    ...view,
    container,
    /** Undefined where there is no section for them. */
    transactions: listed ? (listed.transactions ?? []) : undefined,
    isLoadingList: listed !== null && !listed.transactions && !hasFailed,
    retry: hasFailed && !listed.transactions ? () => retry(listed) : undefined,
    showAllTransactions: () => listed && openAllMovements(listed),
  };
}
