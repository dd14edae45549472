import { screen } from '@testing-library/react-native';
import { Share } from 'react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { actions, store } from '../../../Store';
import { getInfoIbanSepa } from '../../../Utils/validation';

const bank = startBank();

test('a current account shows its bank details and shares them as a message', async () => {
  const { accounts } = await logIn(bank, 'ines.vitali');
  const { iban, dossierNumber } = accounts[0]!;
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  await renderScreen('BankAccountDetail', { numeroPratica: dossierNumber });
  await screen.findByText('ZYNEITM1');
  const { abiCode, cabCode, accountNumber } = getInfoIbanSepa(iban);
  for (const text of [iban, abiCode, cabCode, dossierNumber]) expect(screen.getByText(text)).toBeOnTheScreen();
  await press('Condividi coordinate');
  expect(share.mock.calls[0]?.[0]).toMatchObject({
    message: [
      `Iban: ${iban}`,
      `Numero conto: ${accountNumber}`,
      'Intestato a: Ines Vitali',
      `ABI: ${abiCode}`,
      `CAB: ${cabCode}`,
      'SWIFT/BIC: ZYNEITM1',
      'Banca: Zynera Zuziv Spa',
      'Filiale di: Sede di Milano',
    ].join('\r\n'),
  });
});

test('an account on which the customer is only a delegate shows the owner’s name', async () => {
  const { accounts } = await logIn(bank, 'ugo.landi');
  const { dossierNumber } = accounts[1]!;
  const owner = { customerData: { person: { registry: { name: 'ADA', surname: 'CONTI' } } } };
  store.dispatch(actions.setOwnerProcUser({ dossierNumber, owner }));
  await renderScreen('BankAccountDetail', { numeroPratica: dossierNumber });
  expect(await screen.findByText('ADA CONTI')).toBeOnTheScreen();
});

test('a deposit account shows the interest rate for each part of the balance', async () => {
  const { accounts } = await logIn(bank, 'ugo.landi');
  await renderScreen('DepositAccountDetail', { numeroPratica: accounts[2]!.dossierNumber });
  expect(await screen.findByText('Tasso lordo su 10.000,00 €')).toBeOnTheScreen();
  for (const text of ['2,50%', '1,00%', 'Senza versamento ricorrente'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getAllByText(/^[\d.]+,\d\d €$/)).toHaveLength(2);
});

test.each([
  ['taxDetails', '2,50%', 'Interessi lordi'],
  ['depositAccountDetails', 'Interessi lordi', 'Tipologia conto'],
])(
  'if a deposit account’s %s can’t be loaded, the page shows the rest and offers a retry',
  async (path, known, lost) => {
    const { accounts } = await logIn(bank, 'ugo.landi');
    bank.faults = [{ kind: 'error', path, times: 1 }];
    await renderScreen('DepositAccountDetail', { numeroPratica: accounts[2]!.dossierNumber });
    await screen.findByRole('button', { name: 'Riprova' });
    await screen.findByText(known);
    expect(screen.queryByText(lost)).toBeNull();
    await press('Riprova');
    expect(await screen.findByText(lost)).toBeOnTheScreen();
  },
);
