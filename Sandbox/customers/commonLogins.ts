/*
 * Builds three customers, each with a different set of products: a credit card, a current account
 * with a deposit and debit card, and a Trivex line. The products are prepared first, and
 * newCustomer then ties them to a person. The deposit has to exist before the current account,
 * whose monthly savings are paid into it. Product times count back from now, so the data doesn't
 * age between runs.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { ibanOf } from '../identifiers';
import { newAccount, newCreditCard, newDebitCard, newTrivexLine, post } from '../products';

/**
 * In milliseconds, like now: 24 × 60 × 60 × 1,000.
 */
const DAY = 86_400_000;

/** Test customers for the usual ways to log in: with an SMS code, with the phone's token, and in the Trivex edition. */
export const commonLogins = (now: number): Customer[] => {
  const card = withSpending(newCreditCard('mario.rossi', now), now);
  const deposit = newAccount('giulia.conti deposit', now, { kind: 'deposit', opened: now - 400 * DAY });
  // Uses the deposit's own opening time, so the account starts with this movement. 1_000_000 cents
  // are 10,000.00 euros.
  post(deposit, { at: deposit.opened, cents: 1_000_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  // Amounts are in cents and written as positive numbers, also for money that leaves the account:
  // rent of 720.00 euros, savings of 300.00. savings.to takes the deposit object and not its IBAN,
  // so it must be the same object that is listed in the customer's accounts below; a second
  // deposit made under that name would be a different object.
  const current = withHistory(newAccount('giulia.conti', now), now, {
    balance: 612_437,
    salary: { from: 'OFFICINE CORVENA SRL', cents: 198_540 },
    rent: { to: 'Bruno Salvetti', iban: ibanOf('bruno.salvetti', { abi: '05999', cab: '11101' }), cents: 72_000 },
    bills: [
      { company: 'LUMENA ENERGIA SPA', cents: 6_480 },
      { company: 'ACQUEDOTTO DEL LARIO', cents: 2_390 },
      { company: 'FILANDA TELEFONIA', cents: 2_790 },
    ],
    savings: { to: deposit, cents: 30_000 },
  });
  // The limit is 2,000.00 euros and the monthly amount 80.00, so the limit is 25 times the monthly
  // amount.
  const trivex = withSpending(newTrivexLine('anna.neri', now, { limit: 200_000, monthly: 8_000 }), now, { each: 3 });
  return [
    newCustomer({
      username: 'mario.rossi',
      about: 'Carta di credito. Entra con il codice via SMS.',
      person: {
        name: 'Mario',
        surname: 'Rossi',
        sex: 'M',
        birthDate: '1979-04-18',
        birthPlaceCode: 'F205',
        birthCity: 'Milano',
        birthProvince: 'MI',
      },
      lines: [card],
    }),
    newCustomer({
      username: 'giulia.conti',
      about: 'Conto corrente, conto deposito e carta di debito. Al primo accesso attiva il token sul telefono.',
      customerIdentifier: '123',
      agreement: '45',
      person: {
        name: 'Giulia',
        surname: 'Conti',
        sex: 'F',
        birthDate: '1988-09-02',
        birthPlaceCode: 'D612',
        birthCity: 'Firenze',
        birthProvince: 'FI',
        street: 'Via delle Mimose 7',
        city: 'Como',
        postalCode: '22100',
        province: 'CO',
      },
      accounts: [current, deposit],
      debitCards: [newDebitCard(current, now)],
    }),
    newCustomer({
      username: 'anna.neri',
      about: 'Linea Trivex, per l’edizione Trivex dell’app. Entra con il codice via SMS.',
      person: {
        name: 'Anna',
        surname: 'Neri',
        sex: 'F',
        birthDate: '1993-12-11',
        birthPlaceCode: 'L219',
        birthCity: 'Torino',
        birthProvince: 'TO',
        street: 'Corso dei Platani 31',
        city: 'Torino',
        postalCode: '10121',
        province: 'TO',
      },
      lines: [trivex],
    }),
  ];
};
