import { useEffect, useRef } from 'react';
import { useCms } from '../../../Services/content';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { useUpToDateList } from '../../../Services/operations/doubts';
import { useHomeTabSelected } from '../../../Services/homeTabs';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { trackPushEvent } from '../../../Services/pushEvents';
import type { Movement } from '../../Movements/MovementItem';
import { isNoRequest } from '../../Products/genericProducts';
import type { OverviewHandle } from '../../Products/OverviewContainer';
import { useAccountAndCardProducts } from '../../Products/useAccountAndCardProducts';
import { useAccountMovements } from '../../Products/useAccountProducts';
import type { Movements } from '../../Products/useAccountProducts';
import { useCardFacts } from '../../Products/useCardProducts';
import { useInstalments } from '../../Products/useInstalments';
import { useLatestUses } from '../../Products/useLoanProducts';
import { useSelection } from './useSelection';
import type { OverviewProduct } from './useSelection';

const at = { page: 'homebanking.homepage.carteEConti', step_number: 1, step_name: 'Conti e carte' } as const;

function openAllMovements({ type, product }: OverviewProduct): void {
  const numeroPratica = product.dossierNumber;
  if (type === 'C_COR') navigate('BankAccountTransactionHistory', { numeroPratica });
  else if (type === 'C_DEP') navigate('DepositAccountTransactionHistory', { numeroPratica });
  else if (type === 'CA') {
    navigate('CreditCardTransactionHistory', { numeroPratica, scadenzaCarta: product.expirationDate });
  }
}

const factLogs = {
  CA: 'ko get credit card state',
  C_DEB: 'CardsAndAccountsOverview: ko debit card details',
  delivery: 'CardsAndAccountsOverview: ko delivery info',
};

/**
 * The latest movements of an account or a credit card. Undefined if there is no list to show, as for debit cards: their
 * payments are listed with the account.
 */
function useMovements(selected: OverviewProduct | undefined): Movements<Movement> | undefined {
  const { getIsServiceEnabled } = useProductServices();
  const account =
    (selected?.type === 'C_COR' || selected?.type === 'C_DEP') &&
    (selected.state === 'ACTIVE' || selected.state === 'CLOSED')
      ? selected
      : undefined;
  const card =
    selected?.type === 'CA' &&
    getIsServiceEnabled('CA_MOVIMENTI') &&
    selected.state &&
    selected.state !== 'INACTIVE' &&
    selected.state !== 'REQUEST_IN_PROGRESS'
      ? selected
      : undefined;
  const log = 'ko get transaction list overview carta';
  const ofAccount = useAccountMovements(account, (failure) =>
    reportFailure(failure, { log, at, banner: getErrorMessageFromCMS(failure, ErrorCMSType.TRANSACTION) }),
  );
  const ofCard = useLatestUses(card, (failure) => {
    const banner = 'Si è verificato un errore nel caricamento della lista movimenti.';
    reportFailure(failure, { log, at, banner: card?.state === 'EXPIRED' ? undefined : banner });
  });
  const movements: Movements<Movement> | undefined = account ? ofAccount : card && ofCard;
  return useUpToDateList(movements);
}

export function useCardsAndAccountsOverviewScreen() {
  const { genericContoProducts: accounts, genericCardProducts } = useAccountAndCardProducts();
  const selection = useSelection(accounts, genericCardProducts);
  const selectedId = selection.selected?.id;
  const cards = useCardFacts(genericCardProducts.filter(isNoRequest), {
    wants: ({ id }) => (id === selectedId ? ['setting', 'delivery'] : []),
    onFail: (failure, fact, { type }) =>
      reportFailure(failure, {
        log: factLogs[fact === 'delivery' ? fact : type],
        at,
        banner: 'Errore nel caricamento della pagina',
      }),
  });
  const withFacts = (product: OverviewProduct) => cards.find(({ id }) => id === product.id) ?? product;
  const selected = selection.selected && withFacts(selection.selected);
  const texts = useCms('ContiECarte', { html: true });

  const shownCard = selected?.type === 'CA' ? selected.product.dossierNumber : undefined;
  useEffect(() => {
    if (shownCard) trackPushEvent('consultazione-saldo', { PRODOTTO: 'CA', NUMERO_PRATICA: shownCard });
  }, [shownCard]);

  const container = useRef<OverviewHandle>(null);
  useHomeTabSelected('contiCards', () => container.current?.scrollToTop());

  const instalments = useInstalments(selected?.type === 'C_COR' ? selected.product : undefined);
  return {
    ...selection,
    products: selection.products.map(withFacts),
    selected,
    texts,
    container,
    counters: {
      accounts: accounts.filter((one) => isNoRequest(one) && one.state === 'ACTIVE').length,
      cards: cards.filter(({ state }) => state === 'ACTIVE' || state === 'PAUSED').length,
    },
    hasActiveAccount: accounts.some((one) => one.type === 'C_COR' && one.state === 'ACTIVE'),
    hasTolvena: instalments.saldoTolvena !== null,
    canPayInInstalments: instalments.canPayInInstalments,
    movements: useMovements(selected),
    showAllTransactions: () => selected && openAllMovements(selected),
  };
}
