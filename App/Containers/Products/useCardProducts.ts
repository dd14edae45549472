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
import { cardDelivery, cardSetting } from './questions';

interface Held {
  credit: RevolvingAccount[];
  debit: DebitCardAccount[];
  accounts: BankAccount[];
  requests: RequestInProgress[];
  /** Whether a credit card can be asked for here. */
  offered: boolean;
}

type Card = GenericProduct<CardType>;
type CardProduct = GenericProduct<CardType | 'REQUEST_IN_PROGRESS'>;

// Two credit cards can share a dossier: their expiry tells them apart.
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

/** Cards to activate come first, then those in use, those asked for, and the rest. */
function placeOf({ type, state }: Card): number {
  if (state === 'TO_BE_ACTIVATED') return type === 'CA' ? -4 : -3;
  if (state === 'ACTIVE') return type === 'CA' ? -2 : -1;
  return type === 'C_DEB' && state === 'REQUEST_IN_PROGRESS' ? 1 : 2;
}

/** Last come the places of cards to ask for: a debit card for each account without one, and a credit card. */
function arrangeCards({ credit, debit, accounts, requests, offered }: Held) {
  const cards: Card[] = [...credit.map(creditCard), ...debit.map((card) => debitCard(card, accounts))];
  const withoutCard = accounts.filter(
    (account) =>
      getBankAccountState(account) === 'ACTIVE' && !getDebitCardsAssociatedToBankAccount(account, debit).length,
  );
  const places: Card[] = [
    ...withoutCard.map((product) => ({
      ...debitCard(product, []),
      state: 'INACTIVE' as const,
      // Two offers side by side would look the same.
      account: (withoutCard.length > 1 && product.iban) || undefined,
    })),
    ...(offered ? [{ ...creditCard(noProduct), state: 'INACTIVE' as const }] : []),
  ];
  return [...arrange(cards, requestEntries(requests), placeOf), ...places];
}

/** Credit cards go by their dossier number, debit cards by their card identifier. */
const cardIdOf = ({ type, product }: Card): string | null | undefined =>
  type === 'CA' ? product.dossierNumber : product.debitCard?.[0]?.cardId;

/** A card that the bank lists as active may be paused: only its setting tells. No setting is no pause. */
const withPause = <Type extends Card>(card: Type, { data: setting, failure }: Read<InControlSetting>): Type => ({
  ...card,
  setting,
  isUnclear: !setting && !!failure,
  state: card.state === 'ACTIVE' && setting && setting.account !== 'Y' ? 'PAUSED' : card.state,
});

/** The customer's credit and debit cards as the bank has listed them. */
export function useCardProducts(): CardProduct[] {
  const credit = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const debit = useSelector(userSelectors.getDebitCardLightVisibleFromUI);
  const accounts = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const requests = useSelector(userSelectors.getCartaZyneraRequestsInProgress);
  const canAsk = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  return arrangeCards({ credit, debit, accounts, requests, offered: canAsk && isCreditCardOffered(credit) });
}

/** `setting` tells whether a card in use is paused, `delivery` where a new credit card is. */
type CardFact = 'setting' | 'delivery';

interface CardFacts {
  /** What is to be known of a card; of the others there is what is known already. */
  wants: (card: Card) => CardFact[];
  onFail: (failure: unknown, fact: CardFact, card: Card) => void;
}

/** The same cards, with what the bank says about each beyond its list. */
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
      // Others are on no way.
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
