import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isBankFailure } from '../../../Models/bank';
import { useCms } from '../../../Services/content';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { useHomeTabSelected } from '../../../Services/homeTabs';
import { writeLog } from '../../../Services/logging';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { trackPushEvent } from '../../../Services/pushEvents';
import { trackError } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { Movement } from '../../ProductServices/MovementItem';
import { useServiceDrawerCompleted } from '../../ProductServices/CardDrawers';
import type { OverviewHandle } from '../../Products/OverviewContainer';
import { useAccountAndCardProducts } from '../../Products/useAccountAndCardProducts';
import { useInstalments } from '../../ProductServices/useInstalments';
import { useReturn } from '../../Products/useReturn';
import { useSelection } from './useSelection';
import type { OverviewProduct } from './useSelection';

/** Whether the bank keeps movements of the product. Those of debit cards are their account's. */
function hasMovements(product: OverviewProduct): boolean {
  if (product.type === 'C_COR' || product.type === 'C_DEP')
    return product.state === 'ACTIVE' || product.state === 'CLOSED';
  return (
    product.type === 'CA' && !!product.state && product.state !== 'INACTIVE' && product.state !== 'REQUEST_IN_PROGRESS'
  );
}

const isCardInUse = (product: OverviewProduct): boolean =>
  (product.type === 'CA' || product.type === 'C_DEB') && (product.state === 'ACTIVE' || product.state === 'PAUSED');

function reportFailure(error: unknown, { log, message }: { log: string; message?: string }): void {
  writeLog('ERROR', log, error);
  if (message) store.dispatch(actions.handleApiError({ mainMessage: message }));
  trackError('homebanking.homepage.carteEConti', {
    step_number: 1,
    step_name: 'Conti e carte',
    errorMessage: getErrorMessage(error),
    errorName: isBankFailure(error) ? error.code : undefined,
  });
}

function openAllMovements({ type, product }: OverviewProduct): void {
  const numeroPratica = product.dossierNumber;
  if (type === 'C_COR') navigate('BankAccountTransactionHistory', { numeroPratica });
  else if (type === 'C_DEP') navigate('DepositAccountTransactionHistory', { numeroPratica });
  else if (type === 'CA') {
    navigate('CreditCardTransactionHistory', { numeroPratica, scadenzaCarta: product.expirationDate });
  }
}

export function useCardsAndAccountsOverviewScreen() {
  const overview = useAccountAndCardProducts();
  const { genericContoProducts, genericCardProducts, getGenericProductTransactions, resetState } = overview;
  const selection = useSelection(genericContoProducts, genericCardProducts);
  const { selected } = selection;
  const { getIsServiceEnabled } = useProductServices();
  const texts = useCms('ContiECarte', { html: true, loader: false });
  /** The product whose movements did not come. */
  const [failed, setFailed] = useState<string | null>(null);
  /** Counts the customer's returns: each time everything is asked for anew. */
  const [visits, setVisits] = useState(0);

  const loadMovements = (product: OverviewProduct) =>
    getGenericProductTransactions(product).then(
      () => setFailed(null),
      (error) => {
        setFailed(product.id);
        const isExpired = product.type === 'CA' && product.state === 'EXPIRED';
        const message =
          product.type === 'CA'
            ? 'Si è verificato un errore nel caricamento della lista movimenti.'
            : getErrorMessageFromCMS(error, ErrorCMSType.TRANSACTION);
        const log = 'ko get transaction list overview carta';
        reportFailure(error, { log, message: isExpired ? undefined : message });
      },
    );

  const load = useEffectEvent(() => {
    if (!selected || selected.type === 'REQUEST_IN_PROGRESS') return;
    void loadMovements(selected);
    if (selected.type !== 'CA' && selected.type !== 'C_DEB') return;
    const message = 'Errore nel caricamento della pagina';
    const log = selected.type === 'CA' ? 'ko get credit card state' : 'CardsAndAccountsOverview: ko debit card details';
    overview.getCardState(selected).catch((error) => reportFailure(error, { log, message }));
    overview
      .getCreditCardDeliveryInfo(selected)
      .catch((error) => reportFailure(error, { log: 'CardsAndAccountsOverview: ko delivery info', message }));
    if (selected.type === 'CA') {
      trackPushEvent('consultazione-saldo', { PRODOTTO: 'CA', NUMERO_PRATICA: selected.product.dossierNumber });
    }
  });
  const selectedId = selected?.id;
  // Of a card that has just been activated nobody has asked yet whether it is paused.
  const isInUse = !!selected && isCardInUse(selected);
  useEffect(() => load(), [selectedId, isInUse, visits]);
  useReturn(() => {
    resetState();
    setVisits(visits + 1);
  });

  const instalments = useInstalments(selected?.type === 'C_COR' ? selected.product : undefined);

  useServiceDrawerCompleted({
    onPauseResumeCompleted: ({ dossierNumberOrId: id, inControlSetting }) => {
      // The customer may have looked at another card meanwhile.
      for (const card of genericCardProducts) {
        if (card.type === 'REQUEST_IN_PROGRESS' || !inControlSetting) continue;
        const cardId = card.type === 'C_DEB' ? card.product.debitCard?.[0]?.cardId : card.product.dossierNumber;
        if (cardId === id) overview.setCardSetting(card, inControlSetting);
      }
    },
  });

  const container = useRef<OverviewHandle>(null);
  useHomeTabSelected('contiCards', () => container.current?.scrollToTop());

  const retry = () => {
    setFailed(null);
    if (selected) void loadMovements(selected);
  };

  const transactions: Movement[] | undefined =
    (selected && 'transactions' in selected && selected.transactions) || undefined;
  const isListed =
    !!selected && hasMovements(selected) && (selected.type !== 'CA' || getIsServiceEnabled('CA_MOVIMENTI'));
  const hasFailed = !!selected && failed === selected.id;
  const hasMore = !!selected && 'nextPage' in selected && !!selected.nextPage;
  return {
    ...selection,
    texts,
    container,
    counters: {
      accounts: genericContoProducts.filter((one) => one.type !== 'REQUEST_IN_PROGRESS' && one.state === 'ACTIVE')
        .length,
      cards: genericCardProducts.filter(
        (one) => one.type !== 'REQUEST_IN_PROGRESS' && (one.state === 'ACTIVE' || one.state === 'PAUSED'),
      ).length,
    },
    hasActiveAccount: genericContoProducts.some((one) => one.type === 'C_COR' && one.state === 'ACTIVE'),
    hasTolvena: instalments.saldoTolvena !== null,
    canPayInInstalments: instalments.canPayInInstalments,
    /** Undefined where there is no section for them. */
    transactions: isListed ? (transactions ?? []) : undefined,
    isLoadingList: isListed && !transactions && !hasFailed,
    retry: hasFailed && !transactions ? retry : undefined,
    showAllTransactions: () => selected && openAllMovements(selected),
    getNextPage: hasMore ? () => getGenericProductTransactions(selected, { more: true }) : undefined,
  };
}
