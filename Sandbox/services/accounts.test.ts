import { enter } from '../../Tests/bankClient';
import { createBank } from '../bank';
import { encipher } from '../encipher';

test('an account without recent movements lists its old ones, unless the customer chooses a period', async () => {
  const bank = createBank();
  const call = await enter(bank, 'elio.bassi');
  const [account] = bank.find('elio.bassi')!.accounts;
  const path = `/digitalbank/transaction/rest/transaction/V2/transactions?iban=${encipher(account!.iban)}`;
  const list = async (period = '') => (await call('GET', path + period)).data.transaction;
  expect(await list()).toHaveLength(1);
  expect(await list('&monthNumber=3')).toEqual([]);
});
