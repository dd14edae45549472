import { reportFailure } from '../../../Services/failures';
import { useProductServices } from '../../../Services/productServices';
import { useReads } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getCreditCardStateSync, shouldFetchCreditCardDeliveryInfo } from '../../../Utils/cardState';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getCreditCardDeliveryUiStatus } from '../../../Utils/productLookup';
import { getCreditDebitCardStateDotInfo } from '../../Products/ProductCard/cardFaces';
import { cardDelivery, cardSetting } from '../../Products/productReads';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { useHasWallet } from '../CardWallet/useHasWallet';

const banner = ErrorMessages['appjson.generic'];

/**
 * The card's state. The list of products doesn't say whether a card is paused, or where a replacement card is, so both
 * are loaded separately.
 */
function useCardState({ row: { page }, dossierNumber, params: { scadenzaCarta } }: ProductPageProps<DetailPage>) {
  const card = useSelector(userSelectors.getCartaZyneraSingle(dossierNumber));
  const listed = card && getCreditCardStateSync(card);
  const at = { page, step_number: 1, step_name: 'Dettaglio carta' };
  const settings = useReads(
    listed === 'ACTIVE'
      ? [
          {
            ...cardSetting(dossierNumber),
            onFail: (failure) =>
              reportFailure(failure, { log: 'CreditCardDetailScreen: ko get card state', at, banner }),
          },
        ]
      : [],
  );
  const deliveries = useReads(
    card && shouldFetchCreditCardDeliveryInfo(card)
      ? [
          {
            ...cardDelivery(card),
            onFail: (failure) =>
              reportFailure(failure, { log: 'CreditCardDetailScreen: ko get card delivery state', banner }),
          },
        ]
      : [],
  );
  const reads = [...settings, ...deliveries];
  if (reads.some(({ isLoading }) => isLoading)) return { isLoading: true };
  const failed = reads.filter(({ failure }) => failure);
  /** Set if the state is unknown or an old one, because it has failed to load. */
  const reload = failed.length > 0 ? () => failed.forEach(({ retry }) => retry()) : undefined;
  if (reads.some(({ data }) => data === undefined)) return { isLoading: false, reload };
  const [delivery] = deliveries;
  const isPaused = settings.some(({ data }) => data?.account !== 'Y');
  return {
    isLoading: false,
    reload,
    dot: getCreditDebitCardStateDotInfo(isPaused ? 'PAUSED' : listed, {
      expirationDate: scadenzaCarta,
      isCreditCardInRinnovo: card?.customAddedFields?.isCreditCardInRinnovo,
      creditCardStatusDelivery: delivery && getCreditCardDeliveryUiStatus(delivery.data),
    }),
  };
}

export function useCreditCardDetail(props: ProductPageProps<DetailPage>) {
  const { dossierNumber: numeroPratica, params } = props;
  const { scadenzaCarta = null } = params;
  const state = useCardState(props);
  const dossier = useSelector(userSelectors.getPraticaSmall(numeroPratica, { withExpiry: !!scadenzaCarta }));
  const insurances = useSelector(userSelectors.getInsuranceProductListVisibleFromUI);
  const { getEnabledServices, getIsServiceEnabled } = useProductServices();

  const forCard = { numeroPratica, scadenzaCarta, productType: 'card' };
  const isInsured = insurances.some(({ procedureCode }) => procedureCode === numeroPratica);
  const hasWallet = useHasWallet() && !!state.dot;
  return {
    card: dossier?.datiCarta ?? {},
    state,
    canLock: state.dot?.text === 'Attiva' && getIsServiceEnabled('CA_BLOCCO_CARTA'),
    services: getEnabledServices([
      ...(hasWallet
        ? [
            {
              key: 'CA_WALLET' as const,
              title: texts.CA.wallet,
              icon: 'icon-zyner-wallet',
              params: { numeroPratica, scadenzaCarta, statoCarta: state.dot?.text },
            },
          ]
        : []),
      { key: 'CA_CONDIZIONI', params: forCard },
      ...(isInsured ? [{ key: 'CA_ASSICURAZIONI' as const, params: forCard }] : []),
    ]),
    offers: getEnabledServices([
      { key: 'PROF_ZYNERCLUB', params: forCard },
      { key: 'CA_SCONTI', params: forCard },
    ]),
  };
}
