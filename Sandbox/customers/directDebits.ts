/*
 * Builds two customers with alike accounts and gives direct debits to only one of them. That
 * customer is created first and then passed through withMandates, which reads the payer's name and
 * the account number from the finished customer. The mandates are granted from oldest to newest,
 * at fixed distances from now.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory } from '../history';
import { addMandate, companies } from '../mandates';
import type { Company, Mandate } from '../mandates';
import { newAccount, newDebitCard } from '../products';

const DAY = 86_400_000;

const lecco = { birthPlaceCode: 'E507', birthCity: 'Lecco', birthProvince: 'LC' };

/**
 * Returns the customer it was given and ignores what addMandate returns, so it relies on
 * addMandate to register each mandate for that customer.
 */
function withMandates(customer: Customer, now: number): Customer {
  const { name, surname } = customer.person;
  // Only the first account is charged, so the order of accounts matters. Without accounts the
  // number is an empty string and no error is raised.
  const account = customer.accounts[0]?.dossierNumber ?? '';
  // given is spread last, so it can override the account or payer as well as add a state.
  const grant = (requested: number, company: Company, reference: string, given: Partial<Mandate> = {}) =>
    addMandate(customer, requested, { company, reference, account, payer: `${name} ${surname}`, ...given });
  // Granted 400 days ago with its end requested 60 days ago, so 340 days lie between them.
  grant(now - 400 * DAY, companies.magazine, 'QUADRANTE-2211', { endRequested: now - 60 * DAY });
  grant(now - 310 * DAY, companies.energy, 'LUM-0045821');
  grant(now - 150 * DAY, companies.gym, 'ONDA_778', { blocked: true });
  grant(now - 90 * DAY, companies.water, 'VB0099120');
  grant(now - 40 * DAY, companies.light, 'LG-77-2026');
  // 60,000 milliseconds put this request one minute before now, which makes it the one still being
  // activated; the next newest is 40 days old.
  grant(now - 60_000, companies.telephone, 'PONTILE-3419', { isSingle: true });
  return customer;
}

/** Test customers for direct debits: one with debits in every state, one without any. */
export const directDebits = (now: number): Customer[] => {
  const salary = { from: 'OFFICINE DELLA GRIGNA SPA', cents: 214_900 };
  const account = (name: string) => withHistory(newAccount(name, now), now, { balance: 287_640, salary, months: 2 });
  const home = account('lia.moretti');
  const partner = account('enzo.bassi');
  return [
    withMandates(
      newCustomer({
        username: 'lia.moretti',
        about: 'Un conto con addebiti diretti attivi, bloccati, chiusi e in attivazione.',
        person: { name: 'Lia', surname: 'Moretti', sex: 'F', birthDate: '1986-03-22', ...lecco },
        accounts: [home],
        debitCards: [newDebitCard(home, now)],
      }),
      now,
    ),
    newCustomer({
      username: 'enzo.bassi',
      about: 'Cliente anche della banca partner, ancora senza addebiti diretti.',
      ndgKRT: '70911024',
      person: { name: 'Enzo', surname: 'Bassi', sex: 'M', birthDate: '1971-11-05', ...lecco },
      accounts: [partner],
      debitCards: [newDebitCard(partner, now)],
    }),
  ];
};
