import type { Contact } from '../addressBooks';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { buyInInstalments, withHistory } from '../history';
import { addOrder } from '../orders';
import type { NewOrder } from '../orders';
import { ibanOf } from '../identifiers';
import { newAccount, newDebitCard, newTolvena, post } from '../products';

const DAY = 86_400_000;

const bruno = {
  name: 'Bruno',
  lastName: 'Salvetti',
  email: 'bruno.salvetti@posta.example',
  iban: ibanOf('bruno.salvetti', { abi: '05999', cab: '11101' }),
};

/** A payee whose bank doesn't accept instant transfers. */
const nives = { name: '', lastName: 'Alimentari da Nives', email: '', iban: ibanOf('nives', { abi: '05888' }) };

const contactOf = ({ iban, ...contact }: typeof bruno): Contact => ({
  contact: { ...contact, alias: contact.lastName },
  iban,
  swift: '',
  notes: '',
  reason: '',
  fiscalCode: '',
  indirizzo: '',
  via: '',
  civico: '',
  cap: '',
  city: '',
  region: '',
});

function monthsFrom(now: number, months: number, day: number): number {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() + months, day, 6).getTime();
}

function withOrders(customer: Customer, now: number): Customer {
  const [home, travel, deposit] = customer.accounts;
  if (!home || !travel || !deposit) return customer;
  const order = (daysAgo: number, given: Partial<NewOrder>) =>
    addOrder(customer, now - daysAgo * DAY, {
      kind: 'transfer',
      cents: 12_000,
      payer: home.dossierNumber,
      payee: bruno,
      ...given,
    });
  const toOwn = { name: customer.person.name, lastName: customer.person.surname };
  const monthly = (day: number) => ({ months: 1, day, first: monthsFrom(now, -2, day), last: monthsFrom(now, 9, day) });

  order(41, { cents: 4_590, payee: nives, reason: 'Spesa di quartiere' });
  order(26, { cents: 25_000, reason: 'Regalo per Marta' });
  order(12, { kind: 'instant', cents: 8_050, fees: 100, reason: 'Cena di sabato' });
  order(9, { cents: 9_500_000, day: now - 6 * DAY, reason: 'Caparra della casa' });
  order(3, { cents: 36_000, day: now + 12 * DAY, reason: 'Corso di vela' });
  order(95, { cents: 72_000, recurring: monthly(4), reason: 'Affitto' });
  order(33, {
    kind: 'foreign',
    cents: 31_050,
    fees: 1_500,
    payee: { lastName: 'Harbour Books Ltd', iban: '021-4455-66' },
    reason: 'Libri',
  });

  order(18, { kind: 'internal', cents: 50_000, payee: { ...toOwn, iban: travel.iban }, reason: 'Vacanze' });
  order(5, { kind: 'internal', cents: 115, payee: { ...toOwn, iban: deposit.iban } });
  order(2, { kind: 'internal', payer: deposit.dossierNumber, cents: 20_000, payee: { ...toOwn, iban: home.iban } });
  order(1, {
    kind: 'internal',
    cents: 15_000,
    payee: { ...toOwn, iban: deposit.iban },
    day: now + 8 * DAY,
    reason: 'Risparmi',
  });
  order(95, { kind: 'internal', cents: 10_000, payee: { ...toOwn, iban: deposit.iban }, recurring: monthly(6) });
  return customer;
}

const torino = { birthPlaceCode: 'L219', birthCity: 'Torino', birthProvince: 'TO' };

/** Test customers for transfers: to own accounts and to others, immediate, scheduled and recurring. */
export const transfers = (now: number): Customer[] => {
  const salary = { from: 'VETRERIA DEL PO SPA', cents: 241_300 };
  const account = (name: string, balance: number) =>
    withHistory(newAccount(name, now), now, { balance, salary, months: 3 });
  const deposit = (name: string) => {
    const made = newAccount(name, now, { kind: 'deposit', opened: now - 300 * DAY });
    post(made, { at: made.opened, cents: 800_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
    return made;
  };
  const savings = deposit('elio.bassi deposito');
  savings.reference = ibanOf('elio.bassi altrove', { abi: '05999', cab: '11101' });
  const home = newAccount('bianca.sala casa', now);
  const tolvena = buyInInstalments(newTolvena(home, now), now, 2);
  withHistory(home, now, { balance: 912_480, salary, months: 3, lines: [tolvena] });
  const travel = account('bianca.sala viaggi', 154_020);
  const partner = account('dario.monti', 402_310);
  return [
    withOrders(
      newCustomer({
        username: 'bianca.sala',
        about: 'Due conti, uno con Tolvena, e un conto deposito. Bonifici e giroconti fatti, prenotati e ricorrenti.',
        person: { name: 'Bianca', surname: 'Sala', sex: 'F', birthDate: '1981-07-19', ...torino },
        accounts: [home, travel, deposit('bianca.sala deposito')],
        debitCards: [newDebitCard(home, now)],
        lines: [tolvena],
        addressBooks: { wireTransfers: [contactOf(bruno), contactOf(nives)] },
      }),
      now,
    ),
    newCustomer({
      username: 'dario.monti',
      about: 'Un conto e un conto deposito, ancora senza bonifici. Cliente anche della banca partner.',
      ndgKRT: '70358812',
      person: { name: 'Dario', surname: 'Monti', sex: 'M', birthDate: '1976-02-08', ...torino },
      accounts: [partner, deposit('dario.monti deposito')],
      debitCards: [newDebitCard(partner, now)],
    }),
    newCustomer({
      username: 'elio.bassi',
      about: 'Solo un conto deposito, collegato a un conto di un’altra banca.',
      person: { name: 'Elio', surname: 'Bassi', sex: 'M', birthDate: '1969-11-30', ...torino },
      accounts: [savings],
    }),
  ];
};
