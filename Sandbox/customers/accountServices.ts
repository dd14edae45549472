import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory } from '../history';
import { newAccount, newDebitCard, newTolvena, post } from '../products';
import type { Account } from '../products';
import { somePortabilities } from '../portabilities';
import { roundUp } from '../savings';

const DAY = 86_400_000;

const varese = { birthPlaceCode: 'L682', birthCity: 'Varese', birthProvince: 'VA' };

const purchases: [days: number, shop: string, cents: number][] = [
  [9, 'Officina del Ciclo', 18_990],
  [6, 'Libreria Il Segnalibro', 4_550],
  [5, 'Ferramenta Galli', 6_000],
  [4, 'Forno Bellavista', 950],
  [0.2, 'Agenzia Viaggi Lanterna', 12_900],
];

function buy(account: Account, now: number): Account {
  for (const [days, shop, cents] of purchases) {
    const pending = days < 1;
    const text = shop.toUpperCase();
    post(account, {
      at: now - days * DAY,
      cents: -cents,
      cause: '43',
      title: shop,
      text,
      reason: shop,
      pending,
      // Smaller purchases can't be paid in instalments, not even together with others.
      instalments: cents >= 1_000,
    });
  }
  return account;
}

function startSaving(customer: Customer, now: number): void {
  const [card] = customer.debitCards;
  const [current, deposit] = customer.accounts;
  if (!card || !current || !deposit) return;
  card.savings = { status: 'ATT', threshold: 5, deposit: deposit.dossierNumber, roundUps: [] };
  const paid = current.movements.filter(({ at, cause }) => cause === '43' && at > now - 30 * DAY);
  for (const { at, cents, reason = '' } of paid.toSorted((a, b) => a.at - b.at)) {
    roundUp(customer, current, at, -cents, reason);
  }
}

/** Test customers for the extra services of a current account: instalments, rounding up, moving from another bank. */
export const accountServices = (now: number): Customer[] => {
  const salary = { from: 'AEROMECCANICA OLONA SPA', cents: 203_500 };
  const account = (name: string) => withHistory(newAccount(name, now), now, { balance: 412_360, salary, months: 2 });
  const home = buy(account('alma.ricci'), now);
  const partner = buy(account('remo.santi'), now);
  const deposit = (name: string) => {
    const opened = newAccount(`${name} deposito`, now, { kind: 'deposit', opened: now - 200 * DAY });
    post(opened, { at: opened.opened, cents: 300_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
    return opened;
  };
  const saves = newCustomer({
    username: 'remo.santi',
    about: 'Cliente anche della banca partner, conto con Tolvena. Bicanto arrotonda ai 5 euro da un mese.',
    ndgKRT: '70655411',
    person: { name: 'Remo', surname: 'Santi', sex: 'M', birthDate: '1979-01-15', ...varese },
    accounts: [partner, deposit('remo.santi')],
    debitCards: [newDebitCard(partner, now)],
    lines: [newTolvena(partner, now)],
  });
  startSaving(saves, now);
  return [
    newCustomer({
      username: 'alma.ricci',
      about:
        'Conto con Tolvena: cinque movimenti, uno da contabilizzare, da pagare a rate. Può attivare Bicanto e riprendere una richiesta di Ulvesta.',
      person: { name: 'Alma', surname: 'Ricci', sex: 'F', birthDate: '1987-04-21', ...varese },
      accounts: [home, deposit('alma.ricci')],
      debitCards: [newDebitCard(home, now)],
      lines: [newTolvena(home, now)],
      portabilities: somePortabilities(home.iban, now),
    }),
    saves,
  ];
};
