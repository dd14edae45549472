/*
 * Builds two customers with current accounts: one who also has a deposit and a delegated account,
 * and one with a single account. A local helper gives the current accounts the same balance,
 * salary and length of history, so they differ only in name and in what the caller passes.
 * Accounts that a debit card refers to are kept in variables, so card and customer share one
 * object.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory } from '../history';
import { newAccount, newDebitCard, post } from '../products';
import type { Account } from '../products';

const DAY = 86_400_000;

const bergamo = { birthPlaceCode: 'A794', birthCity: 'Bergamo', birthProvince: 'BG' };

/** Test customers for cash deposits, banker's drafts and monthly transfers to the deposit account. */
export const currentAccounts = (now: number): Customer[] => {
  const salary = { from: 'FILATURA SERIANA SPA', cents: 191_700 };
  // given reaches newAccount before the history is added, so ownership and the like are set from
  // the start. The balance is 5,243.10 euros.
  const current = (name: string, given: Partial<Account> = {}) =>
    withHistory(newAccount(name, now, given), now, { balance: 524_310, salary, months: 2 });
  const home = current('ugo.landi');
  const deposit = newAccount('ugo.landi deposito', now, { kind: 'deposit', opened: now - 500 * DAY });
  // 6,000,000 cents are the 60.000 € named in the customer's about text; change both together.
  post(deposit, { at: deposit.opened, cents: 6_000_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  const alone = current('ines.vitali');
  // The delegated account is made in place because nothing else refers to it, and no debit card is
  // made for it. The domicile under profile differs from the street and birth city on purpose: it
  // stands for a second address.
  return [
    newCustomer({
      username: 'ugo.landi',
      about:
        'Cliente anche della banca partner: conto collegato a un deposito di 60.000 €, delega su un altro conto, domicilio diverso dalla residenza.',
      ndgKRT: '70913358',
      person: {
        name: 'Ugo',
        surname: 'Landi',
        sex: 'M',
        birthDate: '1966-02-08',
        ...bergamo,
        street: 'Via Tasso 8',
        profile: {
          domicile: {
            street: 'Via Tasso',
            number: '10',
            city: 'Milano',
            postalCode: '20124',
            province: 'MI',
            nation: 'ITA',
          },
        },
      },
      accounts: [home, current('ugo.landi delega', { record: { ownership: 'DEL' } }), deposit],
      debitCards: [newDebitCard(home, now)],
    }),
    newCustomer({
      username: 'ines.vitali',
      about: 'Un conto corrente e nessun deposito. Può versare contanti e chiedere un assegno circolare.',
      person: { name: 'Ines', surname: 'Vitali', sex: 'F', birthDate: '1992-12-19', ...bergamo },
      accounts: [alone],
      debitCards: [newDebitCard(alone, now)],
    }),
  ];
};
