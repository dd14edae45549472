import type { Customer } from './customer';
import { digitsOf } from './identifiers';
import { expiryOf, newPlasticCard } from './products';
import type { DebitCard, PlasticCard } from './products';

const DAY = 86_400_000;

/** Days until a new card arrives: "D" by ordinary post, "U" by courier, "A" at a branch. */
const deliveryDays: Record<string, number> = { D: 7, U: 2, A: 7 };

/** Sends a new debit card, or a card that replaces `card`. `delivery` is "D", "U" or "A". */
export function sendCard(card: DebitCard | PlasticCard, delivery: string, now: number): void {
  card.arrives = now + (deliveryDays[delivery] ?? 7) * DAY;
}

/** Delivers the ordered cards whose day of arrival has come. The customer still has to activate a new card. */
export function deliverCards(customers: Customer[], now: number): void {
  for (const line of customers.flatMap(({ lines }) => lines)) {
    const [card] = line.cards;
    if (!card?.arrives || card.arrives > now) continue;
    const { arrives, ...old } = card;
    const given = { blocked: 'W', shipped: arrives - 3 * DAY, delivered: arrives };
    // The old card keeps working until the customer activates the new one, unless the old card is blocked.
    line.cards = [newPlasticCard(`${card.number} ${arrives}`, arrives, given), ...(card.blocked ? [] : [old])];
  }
  for (const card of customers.flatMap(({ debitCards }) => debitCards)) {
    if (!card.arrives || card.arrives > now) continue;
    const name = `${card.dossierNumber} ${card.arrives}`;
    Object.assign(card, {
      cardId: digitsOf(`card id ${name}`, 10),
      number: `************${digitsOf(`number ${name}`, 4)}`,
      expires: expiryOf(card.arrives + 3 * 365 * DAY),
      status: 'W',
      position: 'OK',
      raise: {},
      wallets: [],
      arrives: undefined,
    });
  }
}
