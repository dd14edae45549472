import type { InControlSetting } from '../../Models/cardLimits';
import type { BankAccount, DebitCardAccount, RevolvingAccount } from '../../Models/products';
import { getIsServiceEnabled } from '../../Services/productServices';
import { useReads } from '../../Services/reads';
import type { Read } from '../../Services/reads';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import {
  getBankAccountState,
  getCreditCardStateSync,
  getDebitCardStateSync,
  shouldFetchCreditCardDeliveryInfo,
} from '../../Utils/cardState';
import {
  getBankAccountAssociatedToDebitCard,
  getCreditCardDeliveryUiStatus,
  getDebitCardsAssociatedToBankAccount,
} from '../../Utils/productLookup';
import type { RequestInProgress } from '../../Utils/productLookup';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { CardType, GenericProduct } from './genericProducts';
import { isCreditCardOffered } from './offers';
import { cardDelivery, cardSetting } from './productReads';

interface CardLists {
  credit: RevolvingAccount[];
  debit: DebitCardAccount[];
  accounts: BankAccount[];
  requests: RequestInProgress[];
  canRequestCard: boolean;
}

type Card = GenericProduct<CardType>;
type CardProduct = GenericProduct<CardType | 'REQUEST_IN_PROGRESS'>;

// Two credit cards can have the same dossier number, so their `id` also contains the expiry date.
const creditCard = (product: RevolvingAccount): GenericProduct<'CA'> => ({
  type: 'CA',
  id: `CA ${product.dossierNumber} ${product.revolvingCard?.[0]?.internalIdentifier?.expiringDate ?? ''}`,
  product,
  state: getCreditCardStateSync(product),
});

const debitCard = (product: DebitCardAccount, accounts: BankAccount[]): GenericProduct<'C_DEB'> => ({
  type: 'C_DEB',
  id: `C_DEB ${product.dossierNumber}`,
  product,
  state: getDebitCardStateSync(product),
  account: (accounts.length > 1 && getBankAccountAssociatedToDebitCard(product.iban, accounts)?.iban) || undefined,
});

/** Sorts cards to activate first, then cards in use, then requested cards, then the rest. */
function placeOf({ type, state }: Card): number {
  if (state === 'TO_BE_ACTIVATED') return type === 'CA' ? -4 : -3;
  if (state === 'ACTIVE') return type === 'CA' ? -2 : -1;
  return type === 'C_DEB' && state === 'REQUEST_IN_PROGRESS' ? 1 : 2;
}

/**
 * Sorts the cards, and adds those that the customer can request: a debit card for each active account without one, and
 * a credit card.
 */
function arrangeCards({ credit, debit, accounts, requests, canRequestCard }: CardLists) {
  const cards: Card[] = [...credit.map(creditCard), ...debit.map((card) => debitCard(card, accounts))];
  const withoutCard = accounts.filter(
    (account) =>
      getBankAccountState(account) === 'ACTIVE' && !getDebitCardsAssociatedToBankAccount(account, debit).length,
  );
  const offers: Card[] = [
    ...withoutCard.map((product) => ({
      ...debitCard(product, []),
      state: 'INACTIVE' as const,
      // If the customer can request several debit cards, the IBAN shows which account each card is for.
      account: (withoutCard.length > 1 && product.iban) || undefined,
    })),
    ...(canRequestCard ? [{ ...creditCard(noProduct), state: 'INACTIVE' as const }] : []),
  ];
  return [...arrange(cards, requestEntries(requests), placeOf), ...offers];
}

/** Identifies a card in requests for its setting: credit cards by dossier number, debit cards by `cardId`. */
const cardIdOf = ({ type, product }: Card): string | null | undefined =>
  type === 'CA' ? product.dossierNumber : product.debitCard?.[0]?.cardId;

/** Sets a card's state to "PAUSED" if its setting says so: the bank lists paused cards as active. */
const withPause = <Type extends Card>(card: Type, { data: setting, failure }: Read<InControlSetting>): Type => ({
  ...card,
  setting,
  isSettingUnknown: !setting && !!failure,
  state: card.state === 'ACTIVE' && setting && setting.account !== 'Y' ? 'PAUSED' : card.state,
});

/** The customer's credit and debit cards, with data from the bank's product lists only. `useCardFacts` loads more. */
export function useCardProducts(): CardProduct[] {
  const credit = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const debit = useSelector(userSelectors.getDebitCardLightVisibleFromUI);
  const accounts = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const requests = useSelector(userSelectors.getCartaZyneraRequestsInProgress);
  const canRequest = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  return arrangeCards({ credit, debit, accounts, requests, canRequestCard: canRequest && isCreditCardOffered(credit) });
}

/** `setting`: whether a card is paused. `delivery`: the delivery state of a new credit card. */
type CardFact = 'setting' | 'delivery';

interface CardFacts {
  /** Which data to load for a card. Data that the app has already loaded is added in any case. */
  wants: (card: Card) => CardFact[];
  onFail: (failure: unknown, fact: CardFact, card: Card) => void;
}

/** Adds pause settings and delivery states to the given cards. The app loads them card by card. */
export function useCardFacts(cards: Card[], { wants, onFail }: CardFacts): Card[] {
  const settings = useReads(
    cards.map((card) => {
      const cardId = cardIdOf(card);
      return {
        ...cardSetting(cardId ?? '', card.type === 'CA'),
        waits: !cardId || card.state !== 'ACTIVE' || !wants(card).includes('setting'),
        onFail: (failure) => onFail(failure, 'setting', card),
      };
    }),
  );
  const credit = cards.flatMap((card) => (card.type === 'CA' ? card : []));
  const deliveries = useReads(
    credit.map((card) => ({
      ...cardDelivery(card.product),
      waits: !shouldFetchCreditCardDeliveryInfo(card.product) || !wants(card).includes('delivery'),
      onFail: (failure) => onFail(failure, 'delivery', card),
    })),
  );
  return cards.map((card, index) => {
    const known = withPause(card, settings[index]!);
    const delivery = deliveries[credit.findIndex(({ id }) => id === card.id)]?.data;
    return known.type === 'C_DEB' || delivery === undefined
      ? known
      : { ...known, delivery: getCreditCardDeliveryUiStatus(delivery) };
  });
}
