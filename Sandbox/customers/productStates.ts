/*
 * Builds customers whose cards, accounts, credit lines, loans and policies cover many states, so
 * that one login shows several of them side by side. Separate functions make the larger groups of
 * products, and their local helpers hold the shared values, so that each entry lists only what
 * sets it apart. A state comes either from a code, such as `blocked`, `position` or `status`, or
 * from a date relative to `now`, such as an expiry 40 days ago. Spending is added once a line has
 * its final state.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { newLoan } from '../loans';
import { newPolicy, nextPremium } from '../policies';
import { expiryOf, newAccount, newCreditCard, newDebitCard, newPlasticCard, newTrivexLine, post } from '../products';
import type { CreditLine } from '../products';

const DAY = 86_400_000;

/** The general data of a credit card with a name and a network, such as "M" or "V". */
const named = (cardDescription: string, brand = 'M') => ({
  cardType: '001',
  reference: 'ZYN',
  rotativeCredit: 'N',
  privativeCreditLine: 'N',
  trivex: 'N',
  cardDescription,
  brand,
});

function creditCards(now: number): CreditLine[] {
  // Makes a line without adding purchases, for cards that the customer has yet to activate. The
  // name is used twice, to create the line and as its description. `given` comes after `general`
  // and can replace it.
  const unused = (name: string, brand: string, given: Partial<CreditLine> = {}) =>
    newCreditCard(name, now, { general: named(name, brand), ...given });
  // Takes its parameters from the type of `unused`, so a change to that signature applies here
  // too. It adds three months of spending to the line.
  const card = (...given: Parameters<typeof unused>) => withSpending(unused(...given), now, { months: 3, each: 2 });
  // Makes a plastic card with block code "W", for a card that still has to be activated. With
  // `shipped` alone the card is on its way, like SPESA, sent yesterday. FAMIGLIA was sent 8 days
  // ago and delivered 2 days ago.
  const onItsWay = (name: string, shipped?: number, delivered?: number) =>
    newPlasticCard(name, now, { blocked: 'W', shipped, delivered });
  // CARTA GIOVANI has its expiry both on the plastic card and on the line, and the two must stay
  // equal. CARTA PLATINO is in renewal because it holds two plastic cards: a new one, delivered 4
  // days ago but not active, and the old one, which expires in 20 days.
  return [
    card('CARTA ORO', 'M'),
    card('CARTA VIAGGI', 'V', { controls: { account: 'N', ecommerce: 'Y', geoControl: 'W', gambling: 'N' } }),
    card('CARTA CLASSICA', 'A', { cards: [newPlasticCard('CLASSICA', now, { blocked: 'P' })] }),
    card('CARTA GIOVANI', 'C', {
      cards: [newPlasticCard('GIOVANI', now, { expires: now - 40 * DAY })],
      expires: now - 40 * DAY,
    }),
    unused('CARTA FAMIGLIA', 'M', { cards: [onItsWay('FAMIGLIA', now - 8 * DAY, now - 2 * DAY)] }),
    unused('CARTA SPESA', 'V', { cards: [onItsWay('SPESA', now - DAY)] }),
    card('CARTA PLATINO', 'V', {
      cards: [
        onItsWay('PLATINO nuova', now - 9 * DAY, now - 4 * DAY),
        newPlasticCard('PLATINO', now, { expires: now + 20 * DAY }),
      ],
    }),
  ];
}

/**
 * Returns accounts and debit cards together, because each debit card is made from one of these
 * accounts. The caller spreads the result into the customer, so the keys must keep the names of
 * the customer's fields.
 */
function accounts(now: number): Pick<Customer, 'accounts' | 'debitCards'> {
  const salary = { from: 'TIPOGRAFIA LARIANA SRL', cents: 176_300 };
  // Each account has 31,250 less than the one before, so that the four can be told apart: 712,415,
  // then 681,165, 649,915 and 618,665.
  const current = ['di casa', 'dei viaggi', 'di lavoro', 'delle vacanze'].map((name, index) =>
    withHistory(newAccount(`luca.ferri ${name}`, now), now, { balance: 712_415 - index * 31_250, salary, months: 2 }),
  );
  const closed = newAccount('luca.ferri chiuso', now, { position: 'CLO', opened: now - 900 * DAY });
  const deposit = newAccount('luca.ferri deposito', now, { kind: 'deposit' });
  post(deposit, { at: now - 300 * DAY, cents: 1_500_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  const ended = newAccount('luca.ferri deposito chiuso', now, { kind: 'deposit', position: 'SOL' });
  // Only the first three accounts get a debit card, and "delle vacanze" stays without one. The
  // names are taken by position, so reordering the list above moves the cards to other accounts.
  // The checks below leave a card out if its account is undefined.
  const [home, travel, work] = current;
  return {
    accounts: [...current, closed, deposit, ended],
    debitCards: [
      ...(home ? [newDebitCard(home, now)] : []),
      ...(travel ? [newDebitCard(travel, now, { status: 'W' })] : []),
      ...(work ? [newDebitCard(work, now, { status: 'P', expires: expiryOf(now + 400 * DAY) })] : []),
      newDebitCard(closed, now, { status: 'E', expires: expiryOf(now - 200 * DAY) }),
    ],
  };
}

function lines(now: number): CreditLine[] {
  // Starts from an empty `cards`, so a line has no plastic card unless `given` brings one, as only
  // "negozio bloccato" does.
  const line = (name: string, given: Partial<CreditLine>) =>
    withSpending(newCreditCard(`sara.galli ${name}`, now, { cards: [], ...given }), now, { months: 3, each: 2 });
  // `rotativeCredit` must come after the spread, because `named` sets it to "N" and the last value
  // wins. Four lines below use this object, so a change here reaches all of them.
  const revolving = { ...named('CREDITO ROTATIVO'), rotativeCredit: 'S' };
  // Overrides `privativeCreditLine` in the same way and puts the shop into the description:
  // "VERDEMARE" gives "CARTA VERDEMARE".
  const privative = (shop: string) => ({ ...named(`CARTA ${shop}`), privativeCreditLine: 'S' });
  // The four revolving lines share their general data and differ in one field each: the first has
  // no extra field, the others a block code, a past expiry or the position "SOL".
  return [
    line('linea', { general: { ...named('LINEA DI CREDITO'), cardType: '000' } }),
    line('rotativo', { general: revolving }),
    line('rotativo bloccato', { general: revolving, blocked: 'P' }),
    line('rotativo scaduto', { general: revolving, expires: now - 40 * DAY }),
    line('rotativo chiuso', { general: revolving, position: 'SOL' }),
    line('negozio', { general: privative('VERDEMARE'), paidBySlip: true }),
    line('negozio bloccato', {
      general: privative('AURORA'),
      cards: [newPlasticCard('AURORA', now, { blocked: 'P' })],
    }),
  ];
}

const trivexLines = (now: number): CreditLine[] => {
  const line = (reference: string, given: Partial<CreditLine> = {}) => {
    // `limit` and `monthly` are defaults that `given` can replace. The reference also goes into
    // the name, so the three lines are created under different names.
    const made = newTrivexLine(`elena.moro ${reference}`, now, { limit: 250_000, monthly: 9_000, ...given });
    // The inner spread replaces only `reference` and keeps the rest of the general data from
    // `newTrivexLine`. Passing a `general` with just the reference would drop those other fields.
    return withSpending({ ...made, general: { ...made.general, reference } }, now, { months: 4, each: 2 });
  };
  return [line('LQZ'), line('LKQ', { paidBySlip: true }), line('LQA', { blocked: 'P' })];
};

/**
 * Makes the dossier number from the code and the length of the user name: "luca.ferri" has 10
 * characters, so "DEP" gives "RDEP10". Two requests with the same code and equally long names
 * would share a number, so a new entry needs another combination.
 */
const request = (name: string, code: string) => ({
  identifier: { dossierNumber: `R${code}${name.length}`, ticketID: code },
  productInfo: { code },
});

const milano = { birthPlaceCode: 'F205', birthCity: 'Milano', birthProvince: 'MI' };

/** Test customers who have products in every possible state, for the home and the product pages. */
export const productStates = (now: number): Customer[] => [
  newCustomer({
    username: 'carla.riva',
    about: 'Carte di credito in ogni stato: attiva, in pausa, bloccata, scaduta, da attivare, in rinnovo.',
    person: { name: 'Carla', surname: 'Riva', sex: 'F', birthDate: '1971-06-24', ...milano },
    lines: creditCards(now),
    requests: [request('carla.riva', 'CA')],
  }),
  newCustomer({
    username: 'luca.ferri',
    about: 'Conti aperti, chiusi e richiesti; carte di debito attiva, da attivare, bloccata e scaduta.',
    person: { name: 'Luca', surname: 'Ferri', sex: 'M', birthDate: '1985-01-09', ...milano },
    ...accounts(now),
    requests: [request('luca.ferri', 'CCS'), request('luca.ferri', 'DEP')],
  }),
  newCustomer({
    username: 'sara.galli',
    about: 'Prestiti, cessione del quinto e linee di credito, in corso, chiusi, scaduti e bloccati.',
    person: { name: 'Sara', surname: 'Galli', sex: 'F', birthDate: '1968-11-30', ...milano },
    loans: [
      newLoan('sara.galli cucina', now, { flexible: true }),
      newLoan('sara.galli auto', now, { funded: 900_000, tan: 0, months: 36, shop: 'Autosalone Brenna' }),
      newLoan('sara.galli mobili', now, { funded: 350_000, months: 24, signed: now - 1200 * DAY, position: 'SOL' }),
      newLoan('sara.galli ceduto', now, {
        funded: 500_000,
        signed: now - 1500 * DAY,
        position: 'SOL',
        transferred: true,
      }),
      newLoan('sara.galli quinto', now, { kind: 'salary', funded: 1_800_000, tan: 5.4, months: 120 }),
      newLoan('sara.galli quinto saldato', now, { kind: 'salary', signed: now - 2200 * DAY, position: 'SOL' }),
    ],
    lines: lines(now),
    leads: [
      {
        idLead: '7001',
        referentialCode: 'PP01',
        subType: 'PP',
        descr: 'Prestito personale',
        validityStartDate: now - 20 * DAY,
        validityEndDate: now + 40 * DAY,
      },
    ],
  }),
  newCustomer({
    username: 'paolo.serra',
    about: 'Polizza modulare con un premio non pagato, una polizza chiusa e due assicurazioni singole.',
    person: { name: 'Paolo', surname: 'Serra', sex: 'M', birthDate: '1977-03-17', ...milano },
    lines: [newCreditCard('paolo.serra', now)],
    policies: [
      newPolicy('paolo.serra', now, { unpaid: [{ state: { code: 'I' }, attemptsNumber: 1, amount: 8.1 }] }),
      newPolicy('paolo.serra vecchia', now, { status: 'CLO', opened: now - 1400 * DAY }),
    ],
    insurances: [
      insurance('412', 'carta', 'Carta Zynera', 'Furto e uso fraudolento', now + 200 * DAY),
      insurance('318', 'casa', 'Casa Serena', 'Incendio e acqua condotta', now - 30 * DAY),
    ],
    requests: [request('paolo.serra', 'ASS')],
  }),
  newCustomer({
    username: 'marta.villa',
    about: 'Polizza modulare in disattivazione.',
    person: { name: 'Marta', surname: 'Villa', sex: 'F', birthDate: '1990-08-05', ...milano },
    lines: [newCreditCard('marta.villa', now)],
    policies: [newPolicy('marta.villa', now, { status: 'IND', standbyFrom: nextPremium(now) })],
  }),
  newCustomer({
    username: 'nora.pace',
    about: 'Polizza modulare in stand by.',
    person: { name: 'Nora', surname: 'Pace', sex: 'F', birthDate: '1963-04-11', ...milano },
    lines: [newCreditCard('nora.pace', now)],
    policies: [newPolicy('nora.pace', now, { status: 'STB', standbyFrom: now - 20 * DAY })],
  }),
  newCustomer({
    username: 'elena.moro',
    about: 'Tre linee Trivex, una bloccata. Per l’edizione Trivex dell’app.',
    person: { name: 'Elena', surname: 'Moro', sex: 'F', birthDate: '1982-02-14', ...milano },
    lines: trivexLines(now),
  }),
];

/**
 * Derives the whole period from `expires`: the start is 730 days earlier. `policyState` is
 * "attiva" whatever the dates are, so only the expiry date, 30 days ago, shows that insurance 318
 * has ended. The policy number contains the code: "412" gives "7412/01".
 */
function insurance(insuranceCode: string, procedureType: string, product: string, risk: string, expires: number) {
  // Keeps the hyphens, as in "2024-03-09", unlike the `day` in `insurance.ts`. The date is the UTC
  // one.
  const day = (time: number) => new Date(time).toISOString().slice(0, 10);
  return {
    insuranceCode,
    procedureType,
    product,
    risk,
    procedureCode: '0',
    insuranceType: 'STAND ALONE',
    policyState: 'attiva',
    policy: `7${insuranceCode}/01`,
    validityStartDate: day(expires - 730 * DAY),
    validityExpiryDate: day(expires),
    insuranceCompany: 'Mutua del Lario',
    insuranceNote: 'Scrivi a sinistri@mutualario.example entro cinque giorni.',
  };
}
