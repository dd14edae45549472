import type { CreditCardStatusDeliveryUiStatus, ProductCreditDebitCardState } from '../../../Models/products';
import { printDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { formatCapitalizeWordsString } from '../../../Utils/text';
import type { CardType, GenericProduct } from '../genericProducts';
import { lastDigits, toCents } from './face';
import type { Dot, Face, Fact } from './face';
import { texts } from './texts';

interface DotDetails {
  expirationDate?: DateLike | null;
  isCreditCardInRinnovo?: boolean;
  creditCardStatusDelivery?: CreditCardStatusDeliveryUiStatus;
}

const onItsWay: Record<CreditCardStatusDeliveryUiStatus, Dot> = {
  IN_ELABORAZIONE: { text: 'In elaborazione', variant: 'temporary' },
  SPEDITA: { text: 'Spedita', variant: 'temporary' },
  SPEDITA_DA_3_GIORNI: { text: 'Da attivare', variant: 'temporary' },
  RICEVUTA: { text: 'Da attivare', variant: 'blocked' },
};

/** Once the new card should have come, the old one is about to expire. */
const aboutToExpire: Partial<typeof onItsWay> = {
  SPEDITA_DA_3_GIORNI: { text: 'In scadenza', variant: 'temporary' },
  RICEVUTA: { text: 'In scadenza', variant: 'blocked' },
};

/** A card's state as its dot shows it; none for a card without state. */
export function getCreditDebitCardStateDotInfo(
  state: ProductCreditDebitCardState | undefined,
  { expirationDate, isCreditCardInRinnovo, creditCardStatusDelivery: delivery }: DotDetails = {},
): Dot {
  const since = expirationDate ? ` il ${printDate(expirationDate)}` : '';
  const renewal = isCreditCardInRinnovo && delivery ? aboutToExpire[delivery] : undefined;
  switch (state) {
    case 'ACTIVE':
      return renewal ?? { text: 'Attiva', variant: 'active' };
    case 'PAUSED':
      return renewal ?? { text: 'In pausa', variant: 'paused' };
    case 'TO_BE_ACTIVATED':
      return onItsWay[delivery ?? 'SPEDITA_DA_3_GIORNI'];
    case 'BLOCKED':
      return { text: 'Bloccata', variant: 'blocked' };
    case 'EXPIRED':
      return { text: `Scaduta${since}`, variant: 'blocked' };
    case 'INACTIVE':
      return { text: 'Non attiva', variant: 'paused' };
    case 'REQUEST_IN_PROGRESS':
      return { text: 'Richiesta in corso', variant: 'temporary' };
    case 'SALDATO':
      return { text: 'Saldata', variant: 'temporary' };
    case 'CLOSED':
      return { text: `Chiusa${since}`, variant: 'paused' };
    default:
      return {};
  }
}

/** Nobody knows whether the card is paused. The link beside this asks once more, and offers what the card needs. */
const unclear: Dot = { text: 'Non disponibile', variant: 'paused' };

const changes: Partial<Record<ProductCreditDebitCardState, string>> = {
  ACTIVE: texts.card.pause,
  PAUSED: texts.card.resume,
};

/** What tells the two kinds apart. */
function readCard(card: GenericProduct<CardType>) {
  const name = card.product.contGener?.cardDescription?.trim();
  if (card.type === 'C_DEB') {
    const hasCard = card.state !== 'INACTIVE' && card.state !== 'REQUEST_IN_PROGRESS';
    return {
      name: name || texts.card.debit,
      circuit: hasCard ? 'M' : undefined,
      ending: lastDigits(card.product.debitCard?.[0]?.maskedPan),
    };
  }
  const { contGener, revolvingCard, customAddedFields, availableAmount } = card.product;
  return {
    name: !name || /^carta di credito$/i.test(name) ? texts.card.credit : formatCapitalizeWordsString(name),
    circuit: contGener?.brand ?? undefined,
    ending: lastDigits(revolvingCard?.[0]?.internalIdentifier?.identifier),
    available: toCents(availableAmount),
    isRenewed: Boolean(customAddedFields?.isCreditCardInRinnovo),
    delivery: card.delivery,
  };
}

export function cardFace(card: GenericProduct<CardType>, small: boolean): Face {
  const { state } = card;
  const isCredit = card.type === 'CA';
  const { name, circuit, ending, available, isRenewed, delivery } = readCard(card);
  const inUse = state === 'ACTIVE' || state === 'PAUSED';
  const toActivate = state === 'TO_BE_ACTIVATED';
  const isPlace = state === 'INACTIVE' || state === 'REQUEST_IN_PROGRESS';
  // The new card has come while the old one is still good: all that counts on the home is to activate it.
  const hasRenewal = small && isCredit && inUse && isRenewed && delivery === 'RICEVUTA';

  const showsBalance = isCredit && !hasRenewal && (inUse || state === 'BLOCKED' || (toActivate && !small));
  const showsNumber = !isPlace && !hasRenewal && !(toActivate && small);
  const balance: Fact = { label: texts.balance, cents: available, big: true };
  const number: Fact = {
    label: texts.card.number,
    text: `${showsBalance ? '' : '**** **** '}**** ${ending}`.trim(),
    silent: true,
  };
  const account = !small && (state === 'ACTIVE' || state === 'INACTIVE') && card.type === 'C_DEB' && card.account;
  const isUnclear = !small && inUse && !!card.isUnclear;
  const isAsked = !small && inUse && !isUnclear && card.setting === undefined;
  const hasArrived = delivery === 'SPEDITA_DA_3_GIORNI' || delivery === 'RICEVUTA';
  const canActivate = hasRenewal || (toActivate && (isCredit ? small && hasArrived : true));
  const hasDot = state && state !== 'INACTIVE' && (!small || toActivate || hasRenewal);
  const dot = isAsked
    ? null
    : isUnclear
      ? unclear
      : getCreditDebitCardStateDotInfo(state, {
          expirationDate: card.product.expirationDate,
          isCreditCardInRinnovo: isRenewed,
          creditCardStatusDelivery: delivery,
        });

  return {
    name,
    circuit,
    icon: 'icon-zyner-carta',
    ending,
    rows: [
      [...(showsBalance ? [balance] : []), ...(showsNumber ? [number] : [])],
      account ? [{ label: texts.card.account, text: account, long: true }] : [],
    ],
    state: hasDot ? dot : undefined,
    stateTitle: isPlace ? undefined : texts.state,
    change: small || isAsked ? undefined : changes[state ?? 'INACTIVE'],
    button: canActivate ? 'Attiva la carta' : undefined,
    disabled: isPlace || state === 'EXPIRED' || state === 'SALDATO',
    arrow: !small && !isPlace,
    settings: !small && !isPlace,
    awaitsButton: small && isCredit && (toActivate || isRenewed),
  };
}
