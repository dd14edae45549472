import { screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';

const bank = startBank();

test('if the discounts fail to load, the customer reads an error and can retry', async () => {
  const { lines } = await logIn(bank, 'marco.villa');
  bank.faults = [{ kind: 'error', path: 'sconti-con-la-carta', times: 1 }];
  await renderScreen('CreditCardSales', { numeroPratica: lines[0]!.dossierNumber });
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  await press('Riprova');
  expect(await screen.findAllByText('Scopri')).not.toHaveLength(0);
});
