import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { spend } from '../history';
import { newCreditCard } from '../products';

/** Those who log in otherwise than most. */
export const credentials = (now: number): Customer[] => [
  newCustomer({
    username: 'rita.fontana',
    about: 'La password è scaduta: entra dopo averne scelta un’altra da “Recupera i miei dati”.',
    passwordExpired: true,
    person: {
      name: 'Rita',
      surname: 'Fontana',
      sex: 'F',
      birthDate: '1965-10-29',
      birthPlaceCode: 'G337',
      birthCity: 'Parma',
      birthProvince: 'PR',
    },
    lines: [spend(newCreditCard('rita.fontana', now), now)],
  }),
  newCustomer({
    username: 'ugo.valli',
    about: 'Entra con la sola password: la banca non gli chiede altro.',
    isTrusted: true,
    person: {
      name: 'Ugo',
      surname: 'Valli',
      sex: 'M',
      birthDate: '1974-05-08',
      birthPlaceCode: 'L781',
      birthCity: 'Verona',
      birthProvince: 'VR',
    },
    lines: [spend(newCreditCard('ugo.valli', now), now)],
  }),
];

/** Someone who holds a product, and has no user name and password yet. */
export interface Newcomer {
  /** What they are called until they choose a name of their own; nobody logs in with it. */
  customer: Customer;
  /** Sent by e-mail to those who have spoken with the bank. */
  preregistrationCode?: string;
}

export const newcomers = (now: number): Newcomer[] => [
  {
    customer: newCustomer({
      username: 'silvia.monti',
      about: 'Si registra con il numero cliente.',
      person: {
        name: 'Silvia',
        surname: 'Monti',
        sex: 'F',
        birthDate: '1996-02-14',
        birthPlaceCode: 'A944',
        birthCity: 'Bologna',
        birthProvince: 'BO',
      },
      lines: [spend(newCreditCard('silvia.monti', now), now)],
    }),
  },
  {
    customer: newCustomer({
      username: 'niccolo.gatti',
      about: 'Si registra con il codice di pre registrazione.',
      person: {
        name: 'Niccolò',
        surname: 'Gatti',
        sex: 'M',
        birthDate: '1990-07-03',
        birthPlaceCode: 'L736',
        birthCity: 'Venezia',
        birthProvince: 'VE',
      },
      lines: [spend(newCreditCard('niccolo.gatti', now), now)],
    }),
    preregistrationCode: '40718263',
  },
];
