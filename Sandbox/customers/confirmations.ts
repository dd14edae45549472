/*
 * Builds three customers who confirm operations in different ways, as their about texts tell. The
 * credit cards come from one helper that gives each its own description, while the accounts are
 * made up front because both the customer and the debit cards need the same account object. Cards
 * to be activated stand next to cards in use, so choosing the wrong one shows.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard, newPlasticCard } from '../products';
import type { CreditLine } from '../products';

const DAY = 86_400_000;

/**
 * Makes a credit card with the given description and adds spending to it. What is passed in given
 * goes to newCreditCard, but a cardDescription in it would be overwritten by the parameter.
 */
function creditCard(name: string, cardDescription: string, now: number, given: Partial<CreditLine> = {}): CreditLine {
  const card = newCreditCard(name, now, given);
  // Both spreads are needed: the inner one keeps the other fields of general, which a bare object
  // with only the description would drop. The spending is added to the copy, not to card.
  return withSpending({ ...card, general: { ...card.general, cardDescription } }, now, { months: 3, each: 2 });
}

const milano = { birthPlaceCode: 'F205', birthCity: 'Milano', birthProvince: 'MI' };

/** Test customers for each way to confirm an operation. Two have several cards, so that tests notice a mix-up. */
export const confirmations = (now: number): Customer[] => {
  const salary = { from: 'CARTIERA DEL NAVIGLIO SPA', cents: 214_600 };
  // The index sets the balances apart: 481,230 cents for home, and 481,230 − 120,000 = 361,230 for
  // travel. Two names give two accounts, so the checks for a missing account further down only
  // satisfy the type checker.
  const [home, travel] = ['di casa', 'dei viaggi'].map((name, index) =>
    withHistory(newAccount(`nadia.bassi ${name}`, now), now, { balance: 481_230 - index * 120_000, salary, months: 2 }),
  );
  const partner = withHistory(newAccount('tommaso.greco', now), now, { balance: 356_080, salary, months: 2 });
  // The two debit cards belong to different accounts, and only the one on travel has status W. The
  // new credit card was shipped nine days ago and delivered three days ago, so it has arrived but
  // still waits to be activated.
  return [
    newCustomer({
      username: 'ivo.marchi',
      about: 'Due carte di credito in uso e una da attivare. Conferma con il codice via SMS.',
      person: { name: 'Ivo', surname: 'Marchi', sex: 'M', birthDate: '1974-05-09', ...milano },
      lines: [
        creditCard('ivo.marchi oro', 'CARTA ORO', now),
        creditCard('ivo.marchi viaggi', 'CARTA VIAGGI', now),
        creditCard('ivo.marchi nuova', 'CARTA NUOVA', now, {
          cards: [
            newPlasticCard('ivo.marchi nuova', now, {
              blocked: 'W',
              shipped: now - 9 * DAY,
              delivered: now - 3 * DAY,
            }),
          ],
        }),
      ],
    }),
    newCustomer({
      username: 'nadia.bassi',
      about: 'Due carte di debito, una da attivare. Conferma con la password, e il telefono firma.',
      person: { name: 'Nadia', surname: 'Bassi', sex: 'F', birthDate: '1986-10-21', ...milano },
      accounts: [home, travel].flatMap((account) => account ?? []),
      debitCards: [
        ...(home ? [newDebitCard(home, now)] : []),
        ...(travel ? [newDebitCard(travel, now, { status: 'W' })] : []),
      ],
    }),
    newCustomer({
      username: 'tommaso.greco',
      about: 'Cliente anche della banca partner: la sua password viaggia con ogni operazione.',
      ndgKRT: '70214436',
      person: { name: 'Tommaso', surname: 'Greco', sex: 'M', birthDate: '1969-01-30', ...milano },
      accounts: [partner],
      debitCards: [newDebitCard(partner, now)],
    }),
  ];
};
