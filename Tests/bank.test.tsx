import { callChannelPlainService } from '../App/Services/Http';
import { store } from '../App/Store';
import { logIn, startBank } from './bank';

const bank = startBank();

test('a test can log a customer in, and make requests to the bank fail', async () => {
  await logIn(bank, 'giulia.conti');
  const { logged, products, bdPersona, tokenDev } = store.getState().user;
  expect({ logged, name: bdPersona?.registry?.name }).toEqual({ logged: true, name: 'Giulia' });
  expect(products.bankAccountLight).toHaveLength(1);
  expect(tokenDev).toHaveLength(1);
  bank.faults = [{ kind: 'lost' }];
  await expect(callChannelPlainService('GET', 'GetProfile')).rejects.toMatchObject({ kind: 'noAnswer' });
});

test('each test starts with a reset bank', () => {
  expect(bank.faults).toEqual([]);
  expect(bank.find('giulia.conti')?.tokens).toEqual([]);
});
