/*
 * Builds two customers for lists of movements: one whose deposit holds ten thousand of them, and
 * one with a current account, a recent deposit, a card with special purchases and a Tolvena line.
 * The helpers change the account or line that they receive and return that same object, so their
 * calls can be nested. The current account needs its history before its movements can be flagged
 * for instalments.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, shops, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard, newTolvena, post } from '../products';
import type { Account, CardUse, CreditLine } from '../products';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Adds thousands of small movements within three months, for testing long lists. */
function fillWithSavings(deposit: Account, now: number, count = 10_000): Account {
  // Counts as one of the `count` movements, so the loop adds only `count - 1`, or 9,999 by
  // default. The deposit must have been opened more than 80 days ago for this payment to come
  // first. It also covers the 24 withdrawals below, which take 360,000 cents in all.
  post(deposit, { at: deposit.opened, cents: 2_500_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  // The step between two movements in milliseconds. By default it is 6,912,000,000 / 10,000 =
  // 691,200, about eleven and a half minutes.
  const apart = (80 * DAY) / count;
  // `left` is the number of steps before `now`, so counting down posts the movements from oldest
  // to newest. It stops at 1, which keeps the newest one a step in the past.
  for (let left = count - 1; left > 0; left -= 1) {
    const { name } = shops[left % shops.length]!;
    // Every 400th step is a withdrawal of 15,000 cents. The others are deposits of 1 to 99 cents
    // that vary from step to step: for `left` = 3, 111 % 99 is 12, so the amount is 13.
    const cents = left % 400 === 0 ? -15_000 : 1 + ((left * 37) % 99);
    const text = cents < 0 ? 'VERSO IL CONTO CORRENTE' : `ARROTONDAMENTO ${name}`;
    post(deposit, {
      at: now - left * apart,
      cents,
      cause: cents < 0 ? '26' : '34',
      provenance: '0801',
      title: text,
      text,
    });
  }
  return deposit;
}

/**
 * One purchase for each kind of repayment, and a reversal. In the plan, `total` has to equal
 * `months` times `monthly`: 10 × 5,030 = 50,300, which is 400 more than the price. The reversal
 * has `cents` 0 and keeps its amount in `cancelled`.
 */
const purchases = (now: number): CardUse[] => [
  {
    at: now - 20 * HOUR,
    shop: 'FERRAMENTA GALLI',
    cents: 18_990,
    description: 'Rateale',
    // The customer can change the repayment only in the first days after the purchase.
    record: { abilitazioneTipoRimborso: true, tipoRimborso: 1, tipoRimborsoAbilitati: '1,9' },
  },
  {
    at: now - 4 * DAY,
    shop: 'ALIMENTARI DA NIVES',
    cents: 49_900,
    description: 'Promozionale',
    plan: { months: 10, monthly: 5_030, total: 50_300, tan: 0, taeg: 2.5 },
  },
  {
    at: now - 6 * DAY,
    shop: 'HARBOUR BOOKS DOVER',
    cents: 3_410,
    description: 'Fine mese',
    atOnce: true,
    record: { valuta: 'GBP', importoFinValuta: 2_890 },
  },
  { at: now - 9 * DAY, shop: 'LIBRERIA IL SEGNALIBRO', cents: 0, cancelled: 2_500, description: 'Storno' },
];

function withPurchases(card: CreditLine, now: number): CreditLine {
  card.uses.push(...purchases(now));
  return card;
}

/** Test customers for lists of movements: ten thousand movements, none, and movements of every kind. */
export const movements = (now: number): Customer[] => {
  const full = newAccount('elena.greco deposit', now, { kind: 'deposit', opened: now - 500 * DAY });
  const current = withHistory(newAccount('paolo.riva', now), now, {
    balance: 348_216,
    salary: { from: 'CANTIERI DEL GARDA SPA', cents: 231_800 },
    bills: [{ company: 'LUMENA ENERGIA SPA', cents: 7_120 }],
  });
  const tolvena = newTolvena(current, now);
  // Sets the flag on every movement, true only for outgoing amounts of more than 5,000 cents with
  // cause "43". The limit itself is excluded: -5,000 gives false and -5,001 gives true.
  for (const movement of current.movements) movement.instalments = movement.cents < -5_000 && movement.cause === '43';
  return [
    newCustomer({
      username: 'elena.greco',
      about: 'Conto deposito con diecimila movimenti.',
      person: {
        name: 'Elena',
        surname: 'Greco',
        sex: 'F',
        birthDate: '1971-06-23',
        birthPlaceCode: 'H501',
        birthCity: 'Roma',
        birthProvince: 'RM',
      },
      accounts: [fillWithSavings(full, now)],
    }),
    newCustomer({
      username: 'paolo.riva',
      about: 'Conto corrente con Tolvena, conto deposito ancora vuoto, carta con rimborsi da modificare.',
      person: {
        name: 'Paolo',
        surname: 'Riva',
        sex: 'M',
        birthDate: '1984-11-05',
        birthPlaceCode: 'B157',
        birthCity: 'Brescia',
        birthProvince: 'BS',
      },
      accounts: [current, newAccount('paolo.riva deposit', now, { kind: 'deposit', opened: now - 3 * DAY })],
      debitCards: [newDebitCard(current, now)],
      lines: [withPurchases(withSpending(newCreditCard('paolo.riva', now), now), now), tolvena],
    }),
  ];
};
