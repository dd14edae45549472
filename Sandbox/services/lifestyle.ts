/*
 * Works out emissions from the movements of the account behind a debit card, and keeps two kinds
 * of state in the bank: the customers' subscriptions to the footprint service and their logins to
 * the partner. `emissionsOf` feeds both the paged list and the total, so the two agree for the
 * same dates. For the partner, `generateJwt` issues a token, the open page `/aworld` uses it up,
 * and the sign-up check then reports that the customer has joined.
 */
import { getDateYYYYMMDD } from '../../App/Utils/dates';
import { createGUID } from '../../App/Utils/identifiers';
import { data, error, html, json, OK } from '../answers';
import type { Bank, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import type { DebitCard, Movement } from '../products';

/** Estimates the CO₂ emissions of card purchases, and lets customers join the partner AWorld. */

interface Subscription {
  serviceCode: string;
  /** The subscription's state: 94 means active, 14 inactive. */
  state: number;
  subscriptionDate: number | null;
  unsubscriptionDate: number | null;
}

interface SubscriptionChange {
  dossierNumber?: string;
  enableFlag?: boolean;
  customerService: Subscription;
}

const SUBSCRIPTIONS = Symbol('footprints');
const subscriptions = (bank: Bank) => bank.moduleState(SUBSCRIPTIONS, () => new Map<string, Subscription>());

/**
 * Until the customer changes the subscription, it is derived from `hasFootprint` and not stored.
 * An active one then starts 200 days before the bank's present time.
 */
const subscriptionOf = (bank: Bank, { username, hasFootprint }: Customer): Subscription =>
  subscriptions(bank).get(username) ?? {
    serviceCode: 'CARBONFP',
    state: hasFootprint ? 94 : 14,
    subscriptionDate: hasFootprint ? bank.now() - 200 * 86_400_000 : null,
    unsubscriptionDate: null,
  };

/** Kilograms of CO₂ per euro spent, by the shop's category code. */
const emissionPerEuro: Record<string, number> = { '5541': 1.9, '5411': 0.45, '5812': 0.3, '5451': 0.35 };

/**
 * Splits a text such as "MCC:5411 MARKET" into the category 5411 and the shop MARKET. A purchase
 * of -5000 cents is 50 euros, and at 0.45 per euro gives 22.5 kg. A text in another form is used
 * whole as the shop's name; like an unlisted category, it counts 0.2 per euro, so 10 kg.
 */
function emissionOf({ number, at, cents, text }: Movement) {
  const [, category = '', shop = text] = /^MCC:(\d+) (.*)/.exec(text) ?? [];
  const euros = Math.abs(cents) / 100;
  return {
    carbonId: number,
    transactionDesc: shop,
    insertDate: getDateYYYYMMDD(at),
    transactionAmount: euros,
    emission: Number((euros * (emissionPerEuro[category] ?? 0.2)).toFixed(2)),
    savedEmission: 0,
    socialCost: 0,
  };
}

const cardOf = ({ debitCards }: Customer, dossierNumber: string | null | undefined): DebitCard | undefined =>
  debitCards.find((card) => card.dossierNumber === decipher(dossierNumber ?? ''));

const noCard = () => error('CFP001', 'Carta non trovata');

/** The emissions of a debit card's purchases, latest first. Undefined if the card isn't the customer's. */
function emissionsOf(customer: Customer, query: URLSearchParams) {
  const card = cardOf(customer, query.get('dossierNumber'));
  // Both identifiers must belong to the same card.
  if (!card || card.cardId !== decipher(query.get('cardId') ?? '')) return undefined;
  const account = customer.accounts.find(({ iban }) => iban === card.iban);
  // A missing date becomes 0, which the filter below replaces with an open limit on that side.
  // Both limits are inclusive.
  const [from, to] = ['startDate', 'endDate'].map((name) => Number(query.get(name)));
  // Reversing gives the latest purchase first because the account's movements are expected oldest
  // first. The account's own list keeps its order, as both `filter` and `toReversed` return new
  // arrays.
  return (account?.movements ?? [])
    .filter(({ cause, at }) => cause === '43' && at >= (from || 0) && at <= (to || Infinity))
    .map(emissionOf)
    .toReversed();
}

const TOKENS = Symbol('partner tokens');
/** `tokens` maps one-time login tokens to user names. `known` holds the customers who have already joined. */
const partner = (bank: Bank) =>
  bank.moduleState(TOKENS, () => ({ tokens: new Map<string, string>(), known: new Set<string>() }));

const EMISSIONS = '/digitalbank/DoconomyMng/rest/Doconomy/V1';

export const lifestyle: Module = {
  services: {
    'GET /digitalbank/CustomerServicesMng/rest/customerServices/V1/services': ({ query }, bank, customer) => {
      if (!cardOf(customer, query.get('dossierNumber'))) return noCard();
      return data({ customerService: query.get('serviceCode') === 'CARBONFP' ? [subscriptionOf(bank, customer)] : [] });
    },

    'PUT /digitalbank/CustomerServicesMng/rest/customerServices/V1/services/CARBONFP': (call, bank, customer) => {
      const { dossierNumber, enableFlag, customerService } = call.json<SubscriptionChange>();
      if (!cardOf(customer, dossierNumber)) return noCard();
      // A missing flag must not count as `false`, which would end the subscription.
      if (typeof enableFlag !== 'boolean') return error('CFP002', 'Valore non ammesso');
      // The flag alone decides the state, whatever state the request contains; the other fields
      // are stored as sent.
      subscriptions(bank).set(customer.username, { ...customerService, state: enableFlag ? 94 : 14 });
      return data(OK);
    },

    [`GET ${EMISSIONS}/emissions`]: ({ query }, _bank, customer) => {
      const all = emissionsOf(customer, query);
      if (!all) return noCard();
      const [page, limit] = [Number(query.get('currentPage')), Number(query.get('limit'))];
      const pagination = [{ totalPages: String(Math.ceil(all.length / limit)) }];
      // Pages count from 1. With 45 purchases and a limit of 20, page 3 takes positions 40 to 59,
      // which leaves 5 purchases, and `totalPages` is "3".
      return data({ co2EmissionsList: { pagination, list: all.slice((page - 1) * limit, page * limit) } });
    },

    [`GET ${EMISSIONS}/aggemissions`]: ({ query }, _bank, customer) => {
      const all = emissionsOf(customer, query);
      if (!all) return noCard();
      const sumCo2Emissions = all.reduce((sum, { emission }) => sum + emission, 0);
      // Adding decimal fractions can leave tiny errors, so the sum is rounded again.
      return data({ aggregatedDataList: [{ sumCo2Emissions: Number(sumCo2Emissions.toFixed(2)), sumSavedCo2: 0 }] });
    },

    'GET /digitalbank/aworld/sustainablelifestyle/signupcheck/*': (_call, bank, { username }) =>
      json({ exists: partner(bank).known.has(username) }),

    'POST /digitalbank/aworld/generateJwt': (_call, bank, { username }) => {
      const token = encipher(createGUID());
      // The map holds the bare token, so the partner page must receive it without the word
      // "Bearer".
      partner(bank).tokens.set(token, username);
      return json({}, 200, { aworldjwt: `Bearer ${token}` });
    },
  },
  open: {
    'POST /aworld': ({ form }, bank) => {
      const { tokens, known } = partner(bank);
      const token = form.get('token') ?? '';
      // This route gets no customer, so the token alone tells who is joining.
      const username = tokens.get(token);
      if (!username) return html(403, 'Questo invito non è più valido');
      // Deleting the token makes it work only once: sending the form again gives the 403 page, but
      // the customer stays in `known`.
      tokens.delete(token);
      known.add(username);
      return html(200, 'Benvenuto in AWorld', '<p>Qui il cliente trova consigli e sfide per vivere sostenibile.</p>');
    },
  },
};
