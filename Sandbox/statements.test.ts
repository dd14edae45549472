/*
 * A pending card payment of 31 March 2027 is followed through two month ends. On 1 April it must
 * be on no statement, and on 1 May on the one for April.
 */
import { createBank } from './bank';
import { post } from './products';
import { statementsOf } from './statements';

test('a card payment that is pending at the end of the month appears only on the next statement', async () => {
  const bank = createBank();
  bank.reset(new Date(2027, 2, 31, 12).getTime());
  const customer = bank.find('giulia.conti')!;
  const [account] = customer.accounts;
  post(account!, { at: bank.now(), cents: -4_215, cause: '43', text: 'TRATTORIA NUOVA', pending: true });
  const monthsWithIt = async (date: Date) => {
    bank.setNow(date.getTime());
    // The answer is ignored; the request is made for its effect on the bank before the statements
    // are read.
    await bank.handle({ method: 'GET', url: '/', headers: {} });
    const statements = statementsOf(customer, account!.dossierNumber, bank.now()) ?? [];
    return statements.filter(({ lines }) => lines.join().includes('TRATTORIA NUOVA')).map(({ title }) => title);
  };
  expect(await monthsWithIt(new Date(2027, 3, 1, 12))).toEqual([]);
  expect(await monthsWithIt(new Date(2027, 4, 1, 12))).toEqual(['Estratto conto 04/2027']);
});
