/*
 * Builds two customers around the state of their debit cards: one with a card on just one of her
 * two current accounts, one whose only card is blocked. The current accounts come from a helper
 * that varies the name and balance. A debit card is made from its account, so the accounts come
 * first.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory } from '../history';
import { newAccount, newDebitCard, post } from '../products';

const DAY = 86_400_000;

const como = { birthPlaceCode: 'C933', birthCity: 'Como', birthProvince: 'CO' };

/** Test customers for requesting, locking and replacing debit cards. */
export const debitCards = (now: number): Customer[] => {
  const salary = { from: 'OFFICINE DEL VERBANO SPA', cents: 192_400 };
  // The balance is in cents: 268_340 gives 2,683.40 euros. Salary and months are the same for the
  // three accounts made here.
  const account = (name: string, balance: number) =>
    withHistory(newAccount(name, now), now, { balance, salary, months: 2 });
  const home = account('irene.colombo', 268_340);
  const own = account('irene.colombo nuovo', 51_200);
  const deposit = newAccount('irene.colombo deposito', now, { kind: 'deposit', opened: now - 200 * DAY });
  // Paid in at the very moment of opening: 3,000.00 euros.
  post(deposit, { at: deposit.opened, cents: 300_000, cause: '48', text: 'VERSAMENTO INIZIALE' });
  const partner = account('giorgio.rota', 173_900);
  // The account own is listed without a debit card, and this gap is what lets the customer ask for
  // one; adding a card for it would undo the case. Giorgio's card has status P, the blocked one of
  // his about text.
  return [
    newCustomer({
      username: 'irene.colombo',
      about: 'Due conti, uno senza carta di debito: può chiederla, e bloccare o cambiare l’altra.',
      person: { name: 'Irene', surname: 'Colombo', sex: 'F', birthDate: '1992-09-17', ...como },
      accounts: [home, own, deposit],
      debitCards: [
        newDebitCard(home, now, {
          limits: { posdaily: 30_000, posmonthly: 200_000, atmdaily: 50_000, atmmonthly: 150_000 },
          wallets: [{ id: '216', name: 'Google Pay', token: '4821' }],
        }),
      ],
    }),
    newCustomer({
      username: 'giorgio.rota',
      about: 'Carta di debito bloccata, da riemettere. Cliente anche della banca partner.',
      ndgKRT: '70655318',
      person: { name: 'Giorgio', surname: 'Rota', sex: 'M', birthDate: '1966-02-03', ...como },
      accounts: [partner],
      debitCards: [newDebitCard(partner, now, { status: 'P' })],
    }),
  ];
};
