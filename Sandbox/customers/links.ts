/*
 * Builds two customers: one with two credit lines, one of which has a blocked card, and one with
 * an account, a debit card, a request and two tracked requests. The second customer's identifier
 * is fixed before she is made, because her request and both tracings repeat it. Event times count
 * back from `now`.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard, newPlasticCard } from '../products';

const DAY = 86_400_000;

/**
 * Turns pairs of time and text into tracking events in the given order. The status depends on the
 * position alone: index 2 becomes "CLOSED" and the others "OPEN". The three events of SAS000118
 * thus end closed, while the two of SAS000142 leave that request open. Pass the events oldest
 * first and at most three, since a fourth would be "OPEN" after the closing one.
 */
const request = (customerIdentifier: string, identificationKey: string, events: [at: number, text: string][]) => ({
  type: 'SAS',
  identificationKey,
  customerIdentifier,
  trackingEvent: events.map(([operationDate, customerDescr], index) => ({
    operationDate,
    customerDescr,
    operationStatus: index === 2 ? 'CLOSED' : 'OPEN',
  })),
});

/** Test customers for opening the app through links, and for following requests to the bank. */
export const links = (now: number): Customer[] => {
  const account = withHistory(newAccount('nadia.costa', now), now, {
    balance: 318_940,
    salary: { from: 'STUDIO ARENGO SRL', cents: 164_200 },
  });
  // Passed to `newCustomer` explicitly, because the request and the tracings are built as its
  // arguments, before there is a customer to read the identifier from.
  const customerIdentifier = '20000000000321';
  return [
    newCustomer({
      username: 'dario.luce',
      about: 'Una carta attiva e una bloccata: da un collegamento l’app sceglie da sola.',
      person: {
        name: 'Dario',
        surname: 'Luce',
        sex: 'M',
        birthDate: '1984-05-12',
        birthPlaceCode: 'F205',
        birthCity: 'Milano',
        birthProvince: 'MI',
      },
      lines: [
        withSpending(newCreditCard('dario.luce', now), now, { months: 3 }),
        newCreditCard('dario.luce persa', now, { cards: [newPlasticCard('dario.luce persa', now, { blocked: 'P' })] }),
      ],
    }),
    newCustomer({
      username: 'nadia.costa',
      about: 'Segue l’impronta ecologica della sua carta, e ha tre richieste alla banca.',
      customerIdentifier,
      person: {
        name: 'Nadia',
        surname: 'Costa',
        sex: 'F',
        birthDate: '1992-10-03',
        birthPlaceCode: 'F205',
        birthCity: 'Milano',
        birthProvince: 'MI',
      },
      accounts: [account],
      debitCards: [newDebitCard(account, now)],
      hasFootprint: true,
      requests: [
        {
          identifier: { dossierNumber: '90000000004411', ticketID: '4411' },
          requestCustomer: { customerIdentifier },
          productInfo: { code: 'DEP' },
        },
      ],
      tracings: [
        request(customerIdentifier, 'SAS000118', [
          [now - 40 * DAY, 'Abbiamo ricevuto la tua richiesta di duplicato del contratto'],
          [now - 38 * DAY, 'Stiamo preparando il documento'],
          [now - 35 * DAY, 'Ti abbiamo spedito il duplicato del contratto'],
        ]),
        request(customerIdentifier, 'SAS000142', [
          [now - 3 * DAY, 'Abbiamo ricevuto il tuo nuovo indirizzo'],
          [now - DAY, 'Stiamo verificando il tuo nuovo indirizzo'],
        ]),
      ],
    }),
  ];
};
