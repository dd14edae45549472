/*
 * Builds two customers who owe on a credit card and pay it back differently: one through her
 * current account's IBAN, the other by slip, with no account at all. Products are made before the
 * customers because they depend on each other: the Tolvena line needs the account, and the
 * account's history then needs that line. Product times count back from the single now passed in.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { buyInInstalments, withHistory, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard, newTolvena, post } from '../products';

const DAY = 86_400_000;

const como = { birthPlaceCode: 'C933', birthCity: 'Como', birthProvince: 'CO' };

/** Test customers who repay their credit card from an account at this bank or with slips at the post office. */
export const cardRepayments = (now: number): Customer[] => {
  const salary = { from: 'SETERIE DEL LARIO SPA', cents: 206_300 };
  const account = newAccount('silvia.monti', now);
  const tolvena = buyInInstalments(newTolvena(account, now), now, 3);
  // The result is dropped, so this relies on the movements being added to account itself. The same
  // tolvena object goes to the customer below, which keeps the account's history and the line in
  // agreement.
  withHistory(account, now, { balance: 384_215, salary, lines: [tolvena] });
  const deposit = newAccount('silvia.monti deposito', now, { kind: 'deposit', opened: now - 300 * DAY });
  // Dated with deposit.opened itself, so the first movement can't fall before the opening. 750_000
  // cents are 7,500.00 euros.
  post(deposit, { at: deposit.opened, cents: 750_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  const card = newCreditCard('silvia.monti', now, { limit: 150_000, iban: account.iban, opened: now - 200 * DAY });
  const atPostOffice = withSpending(newCreditCard('dario.longhi', now, { paidBySlip: true }), now);
  // toSorted sorts a copy, so uses keeps its order, but the copy holds the same purchase objects,
  // so the change below reaches the card. With no purchases latest is undefined, hence the check.
  const [latest] = atPostOffice.uses.toSorted((a, b) => b.at - a.at);
  // The customer can change the repayment of a purchase only in the first days, so make the latest one recent.
  if (latest)
    Object.assign(latest, { at: now - DAY / 2, record: { ...latest.record, abilitazioneTipoRimborso: true } });
  return [
    newCustomer({
      username: 'silvia.monti',
      about: 'Conto con Tolvena, conto deposito e una carta di credito nuova, che rimborsa dal conto.',
      person: { name: 'Silvia', surname: 'Monti', sex: 'F', birthDate: '1984-10-07', ...como },
      accounts: [account, deposit],
      debitCards: [newDebitCard(account, now)],
      lines: [card, tolvena],
    }),
    newCustomer({
      username: 'dario.longhi',
      about: 'Carta di credito di una banca partner, senza conto: paga con bollettino e può rateizzare un acquisto.',
      agreement: '149',
      person: { name: 'Dario', surname: 'Longhi', sex: 'M', birthDate: '1973-02-26', ...como },
      lines: [atPostOffice],
    }),
  ];
};
