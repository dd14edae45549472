/*
 * Builds customers whose login differs from the usual one, and newcomers who have a credit card
 * but no login yet. The two lists are exported separately: `index.ts` adds `specialLogins` to the
 * bank's customers, while `newcomers` pairs each customer with an optional code. Phones are added
 * by wrapping a finished customer, because the tokens need its customer number and agreement.
 */
import { genRanHex } from '../../App/Utils/identifiers';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { digitsOf } from '../identifiers';
import { newAccount, newCreditCard } from '../products';

/**
 * Returns a copy of the customer with one token for each name; tokens that it already had are
 * replaced, not extended. Index 0 is falsy, so only the first phone gets the prefix: "Lavoro"
 * becomes "trivexqz Lavoro", while "Tablet" stays as it is. The names must differ within a
 * customer, since the identifier, the alias and the serial number are built from them. The seeds
 * are random and change with each call, so nothing can rely on a fixed one.
 */
const withPhones = (customer: Customer, ...names: string[]): Customer => ({
  ...customer,
  tokens: names.map((name, index) => ({
    seed: genRanHex(64),
    deviceIdentifier: `${customer.username} ${name}`,
    physicalDeviceIdentifier: index ? name : `trivexqz ${name}`,
    rsaInfo: {
      aliasDevice: `${name}@${customer.customerIdentifier}${customer.agreement}`,
      rsaSerialNumber: `ZT${digitsOf(`token ${name}`, 10)}`,
    },
  })),
});

/** Test customers with unusual logins: an expired password, no code needed, or too many phones. */
export const specialLogins = (now: number): Customer[] => [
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
    lines: [withSpending(newCreditCard('rita.fontana', now), now)],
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
    lines: [withSpending(newCreditCard('ugo.valli', now), now)],
  }),
  withPhones(
    newCustomer({
      username: 'tina.fabbri',
      about: 'Conto corrente. Ha già tre telefoni: al primo accesso sceglie quale non firma più.',
      person: {
        name: 'Tina',
        surname: 'Fabbri',
        sex: 'F',
        birthDate: '1986-07-21',
        birthPlaceCode: 'A944',
        birthCity: 'Bologna',
        birthProvince: 'BO',
      },
      accounts: [
        withHistory(newAccount('tina.fabbri', now), now, {
          balance: 284_190,
          salary: { from: 'LIBRERIA SAN VITALE', cents: 154_800 },
          months: 2,
        }),
      ],
    }),
    'Lavoro',
    'Tablet',
    'Vecchio',
  ),
];

/** A customer who has a product but hasn't signed up to the app yet. */
interface Newcomer {
  /** The customer's data. The user name is only a placeholder until the customer chooses one at signup. */
  customer: Customer;
  /** A code that the bank has sent by e-mail. Customers without one sign up with their customer number. */
  preregistrationCode?: string;
}

/**
 * Every call makes new customers, so a caller that tracks who has signed up must keep the list
 * that it got. For silvia.brera the `preregistrationCode` is absent, not empty, which marks her as
 * someone who signs up with the customer number. The code of niccolo.gatti is a string, so compare
 * it as text and not as a number.
 */
export const newcomers = (now: number): Newcomer[] => [
  {
    customer: newCustomer({
      username: 'silvia.brera',
      about: 'Si registra con il numero cliente.',
      person: {
        name: 'Silvia',
        surname: 'Brera',
        sex: 'F',
        birthDate: '1996-02-14',
        birthPlaceCode: 'A944',
        birthCity: 'Bologna',
        birthProvince: 'BO',
      },
      lines: [withSpending(newCreditCard('silvia.brera', now), now)],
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
      lines: [withSpending(newCreditCard('niccolo.gatti', now), now)],
    }),
    preregistrationCode: '40718263',
  },
];
