import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Policy } from '../../../Sandbox/policies';
import { newPolicy } from '../../../Sandbox/policies';
import { changeAnswers, logIn, startBank } from '../../../Tests/bank';
import { press, renderScreen } from '../../../Tests/render';
import { goToMenuTab } from '../../Services/homeTabs';
import { navigate } from '../../Services/navigation';

const bank = startBank();

/** Makes the insurer refuse the policy's details, until the returned spy is restored. */
const refuseDetails = () =>
  changeAnswers(bank, 'prepareActiveCoversPage', () => '{"data":{"messageResponse":{"code":"KO"}},"errors":null}');

async function openPacks(...policies: Policy[]) {
  bank.find('livia.corsi')!.policies = policies;
  await logIn(bank, 'livia.corsi');
  await renderScreen('ModifyOndeva', { numeroPratica: policies[0]?.dossierNumber });
}

test('if the insurer refuses the details of a policy that hasn’t ended, the customer can retry', async () => {
  const policy = newPolicy('prova', bank.now());
  const refusal = refuseDetails();
  await openPacks(policy);
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  act(() => navigate('PolizzeLibereDetail', { numeroPratica: policy.dossierNumber }));
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  expect(screen.queryByText('Premio mensile')).toBeNull();
  act(() => goToMenuTab('INSURANCES'));
  await screen.findByText(/^Non siamo riusciti a caricare premio, pacchetti e pagamenti/);
  refusal.mockRestore();
  await press('Riprova');
  fireEvent.press(await screen.findByRole('button', { name: /^Dudedaz iderid, Premio mensile 8,10 €/ }));
  await press('Composizione polizza');
  expect(await screen.findByText('8,10 €')).toBeOnTheScreen();
});

test('if the insurer has no details of an ended policy, there is nothing to change', async () => {
  refuseDetails();
  await openPacks(newPolicy('prova', bank.now(), { status: 'CLO' }));
  expect(await screen.findByText('Non hai una polizza da modificare.')).toBeOnTheScreen();
});

test('the details belong to the policy that the insurer names, and not to another one that hasn’t ended', async () => {
  const active = newPolicy('prova', bank.now());
  const other = newPolicy('altra', bank.now(), { status: 'NEW', opened: active.opened - 1 });
  await openPacks(active, other);
  expect(await screen.findByText('8,10 €')).toBeOnTheScreen();
  act(() => navigate('ModifyOndeva', { numeroPratica: other.dossierNumber }));
  expect(await screen.findByText('Non siamo riusciti a caricare i dati.')).toBeOnTheScreen();
});
