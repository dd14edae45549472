import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useHomeTabSelected } from '../../../Services/homeTabs';
import { writeLog } from '../../../Services/logging';
import { useProductServices } from '../../../Services/productServices';
import { actions, store, useSelector } from '../../../Store';
import { cachedDataSelectors } from '../../../Store/cachedDataSlice';
import { userSelectors } from '../../../Store/userSelectors';
import { getCreditCardStateSync } from '../../../Utils/cardState';
import { isTrivexApp } from '../../../Utils/settings';
import type { GenericProduct, LoanCardType } from '../../Products/genericProducts';
import { isLoanInUse } from '../../Products/loanStates';
import { usePromotions } from '../../ProductServices/Promotions/usePromotions';
import { useAccountAndCardProducts } from '../../Products/useAccountAndCardProducts';
import { useInsuranceProducts } from '../../Products/useInsuranceProducts';
import { useLoanProducts } from '../../Products/useLoanProducts';
import { useReturn } from '../../Products/useReturn';

/** What the customer has asked for and does not hold yet, while the bank has news of it. */
function useRequestsBanner() {
  const customerIdentifier = useSelector(userSelectors.getCustomerIdentifier);
  const followUp = useSelector(cachedDataSelectors.getTrackingDVRequestsStatus)?.[customerIdentifier];
  const asked = useSelector(userSelectors.getRequestsInProgressForUI).length;
  const followed = useSelector(userSelectors.getTrackingDVRequests).filter(({ flagChiusura }) => !flagChiusura).length;
  return {
    openRequests: followUp?.shouldShowBanner ? asked + followed : 0,
    hideRequests: () =>
      store.dispatch(actions.setTrackingDVRequestsStatus({ customerIdentifier, shouldShowBanner: false })),
  };
}

const logFailure = (message: string) => (error: unknown) => writeLog('ERROR', message, error);

/** A Trivex line that isn't blocked may still be only asked for, or have a card that has expired. */
const isInUse = (loan: GenericProduct<LoanCardType>): boolean =>
  isLoanInUse(loan) && (loan.type !== 'VQ' || getCreditCardStateSync(loan.product) === 'ACTIVE');

/** The products that are in use, or wait to be. The Trivex edition shows its own line and nothing else. */
function useProductsInUse() {
  const { genericContoProducts, genericCardProducts, getCreditCardDeliveryInfo } = useAccountAndCardProducts();
  const { genericProducts: genericLoans, getLoanDetails, getTrivexRates, resetState } = useLoanProducts();
  const { genericProducts: genericInsurances, getOndevaDetails } = useInsuranceProducts();

  const accounts = genericContoProducts.flatMap((account) =>
    account.type !== 'REQUEST_IN_PROGRESS' && account.state === 'ACTIVE' ? account : [],
  );
  const cards = genericCardProducts.flatMap((card) =>
    card.type !== 'REQUEST_IN_PROGRESS' && (card.state === 'ACTIVE' || card.state === 'TO_BE_ACTIVATED') ? card : [],
  );
  const loans = genericLoans.flatMap((loan) => (loan.type !== 'REQUEST_IN_PROGRESS' && isInUse(loan) ? loan : []));
  const insurances = genericInsurances.flatMap((insurance) =>
    insurance.type !== 'REQUEST_IN_PROGRESS' && insurance.state === 'ACTIVE' ? insurance : [],
  );
  const trivexLines = genericLoans.flatMap((loan) =>
    loan.type === 'VQ' && loan.product.contGener?.reference === 'LQZ' ? loan : [],
  );
  const shown = isTrivexApp()
    ? { accounts: [], cards: [], loans: trivexLines, insurances: [] }
    : { accounts, cards, loans, insurances };

  // Where a new card is on its way, what is left to pay: the cards fill in as the answers come.
  const askMore = useEffectEvent(() => {
    for (const card of shown.cards) {
      getCreditCardDeliveryInfo(card).catch(logFailure('ko get creditCard delivery info from home tab'));
    }
    for (const loan of shown.loans) {
      if (loan.type === 'VQ') getTrivexRates(loan).catch(logFailure('HomeScreen: ko get trivex rate'));
      else if (loan.type === 'PP' || loan.type === 'LC') {
        getLoanDetails(loan).catch(logFailure('ko get loan details from home tab'));
      }
    }
    if (shown.insurances.some(({ type }) => type === 'POLIZ_LIB')) {
      getOndevaDetails().catch(logFailure('ko get ondeva details'));
    }
  });
  const ids = [...shown.cards, ...shown.loans, ...shown.insurances].map(({ id }) => id).join();
  /** Counts the customer's returns: they may have paid something back. */
  const [visits, setVisits] = useState(0);
  useReturn(() => {
    resetState();
    setVisits(visits + 1);
  });
  useEffect(() => askMore(), [ids, visits]);
  return shown;
}

export function useHomeScreen() {
  const promotions = usePromotions();
  const { getEnabledServices } = useProductServices();
  const scroller = useRef<ScrollView>(null);
  useHomeTabSelected('home', () => scroller.current?.scrollTo({ y: 0 }));

  return {
    /** Undefined until the bank has told it. */
    customerName: useSelector(userSelectors.getPersonaBD)?.registry?.name ?? undefined,
    isKnown: useSelector(userSelectors.areProductsKnown),
    ...useProductsInUse(),
    promotions: isTrivexApp() ? [] : promotions,
    forYou: isTrivexApp() ? [] : getEnabledServices(['CA_SCONTI', 'PROF_ZYNERCLUB']),
    ...useRequestsBanner(),
    scroller,
  };
}
