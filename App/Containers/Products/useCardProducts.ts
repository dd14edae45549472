import type { CardUse } from '../../Models/loans';
import type { BankAccount, DebitCardAccount, RevolvingAccount } from '../../Models/products';
import { getCardStatusDelivery, loadInControlSetting } from '../../Services/cardSettings';
import { getIsServiceEnabled } from '../../Services/productServices';
import { store, useSelector } from '../../Store';
import type { InControlSetting } from '../../Store/feedbackSlice';
import { userSelectors } from '../../Store/userSelectors';
import {
  getBankAccountState,
  getCreditCardStateSync,
  getDebitCardStateSync,
  shouldFetchCreditCardDeliveryInfo,
} from '../../Utils/cardState';
import { getDateYYYYMMDD, utcOffset } from '../../Utils/dates';
import {
  getBankAccountAssociatedToDebitCard,
  getCreditCardDeliveryUiStatus,
  getDebitCardsAssociatedToBankAccount,
} from '../../Utils/productLookup';
import type { CardDelivery, RequestInProgress } from '../../Utils/productLookup';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { CardType, GenericProduct } from './genericProducts';
import { isCreditCardOffered } from './offers';
import { readUses } from './readUses';
import { useAnswers } from './useAnswers';

interface Held {
  credit: RevolvingAccount[];
  debit: DebitCardAccount[];
  accounts: BankAccount[];
  requests: RequestInProgress[];
  /** Whether a credit card can be asked for here. */
  offered: boolean;
}

type Card = GenericProduct<CardType>;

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
export function arrangeCards({ credit, debit, accounts, requests, offered }: Held) {
  const cards: Card[] = [...credit.map(creditCard), ...debit.map((card) => debitCard(card, accounts))];
  const withoutCard = accounts.filter(
    (account) =>
      getBankAccountState(account) === 'ACTIVE' && !getDebitCardsAssociatedToBankAccount(account, debit).length,
  );
  const places: Card[] = [
    ...withoutCard.map((product) => ({ ...debitCard(product, []), state: 'INACTIVE' as const })),
    ...(offered ? [{ ...creditCard(noProduct), state: 'INACTIVE' as const }] : []),
  ];
  return [...arrange(cards, requestEntries(requests), placeOf), ...places];
}

export async function readDelivery(card: RevolvingAccount): Promise<CardDelivery | null> {
  const { ndg, agreement, customerIdentifier } = store.getState().user;
  // While a card is renewed, the new one stands behind the one in use.
  const awaited = card.revolvingCard?.[card.customAddedFields?.isCreditCardInRinnovo ? 1 : 0];
  const expiry = Number(awaited?.internalIdentifier?.expiringDate);
  const delivery = await getCardStatusDelivery({
    dossierNumber: card.dossierNumber,
    expirationDate: getDateYYYYMMDD(expiry) + utcOffset(expiry),
    ndg,
    agreement,
    customerIdentifier,
  });
  return delivery ?? null;
}

/** A card that the bank lists as active may be paused: only its setting tells. No setting is no pause. */
const withPause = <Type extends Card>(card: Type, setting: InControlSetting | null | undefined): Type => ({
  ...card,
  setting,
  state: card.state === 'ACTIVE' && setting && setting.account !== 'Y' ? 'PAUSED' : card.state,
});

/** The customer's credit and debit cards, with what has been asked for about each. */
export function useCardProducts() {
  const credit = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const debit = useSelector(userSelectors.getDebitCardLightVisibleFromUI);
  const accounts = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const requests = useSelector(userSelectors.getCartaZyneraRequestsInProgress);
  const canAsk = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  const settings = useAnswers<InControlSetting>();
  const deliveries = useAnswers<CardDelivery>();
  const uses = useAnswers<CardUse[]>();

  const offered = canAsk && isCreditCardOffered(credit);
  const genericCardProducts = arrangeCards({ credit, debit, accounts, requests, offered }).map((card) => {
    if (card.type === 'REQUEST_IN_PROGRESS') return card;
    const known = { ...withPause(card, settings.answers[card.id]), isUnclear: settings.isLost(card.id) };
    if (known.type === 'C_DEB') return known;
    const delivery = deliveries.answers[card.id];
    return {
      ...known,
      transactions: uses.answers[card.id],
      delivery: delivery === undefined ? undefined : getCreditCardDeliveryUiStatus(delivery),
    };
  });

  /** Finds out whether a card in use is paused, or still is. */
  async function getCardState({ id, type, state, product }: Card): Promise<void> {
    const isCredit = type === 'CA';
    const cardId = isCredit ? product.dossierNumber : product.debitCard?.[0]?.cardId;
    if ((state !== 'ACTIVE' && state !== 'PAUSED') || !cardId) return;
    await settings.ask(id, () => loadInControlSetting(cardId, isCredit));
  }

  /** Takes over what the customer has just changed at the bank: the card's state follows. */
  const setCardSetting = ({ id }: Card, setting: InControlSetting) => settings.set(id, setting);

  /** Finds out where a new credit card is; others are on no way. */
  async function getCreditCardDeliveryInfo({ id, type, product }: Card): Promise<void> {
    if (type !== 'CA' || !shouldFetchCreditCardDeliveryInfo(product)) return;
    await deliveries.ask(id, () => readDelivery(product));
  }

  /** Loads a credit card's latest uses, once. Debit cards have none of their own: their account has them. */
  async function getCardTransactions(card: Card): Promise<void> {
    if (card.type !== 'CA') return;
    if (!card.state || card.state === 'INACTIVE' || card.state === 'REQUEST_IN_PROGRESS') return;
    await uses.ask(card.id, () => readUses(card.product.dossierNumber));
  }

  function resetCards(): void {
    settings.renew();
    deliveries.renew();
    uses.renew();
  }

  return {
    genericCardProducts,
    getCardState,
    setCardSetting,
    getCreditCardDeliveryInfo,
    getCardTransactions,
    resetCards,
  };
}
