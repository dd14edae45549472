import { screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';

const bank = startBank();

test('if the details fail to load, the page offers a retry, and not the packs that the customer already has', async () => {
  const { policies } = await logIn(bank, 'livia.corsi');
  bank.faults = [{ kind: 'error', path: 'prepareActiveCoversPage' }];
  await renderScreen('PolizzeLibereDetail', { numeroPratica: policies[0]!.dossierNumber });
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  expect(screen.queryByText('Disponibile')).toBeNull();
  bank.faults = [];
  await press('Riprova');
  await press('Composizione polizza');
  expect(await screen.findByText(/Pacchetti attivi/)).toBeOnTheScreen();
});
