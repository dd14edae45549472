import { fireEvent, screen, within } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import { operationsOf } from '../../../../Sandbox/operations';
import { getNavigationState } from '../../../Services/navigation';

const bank = startBank();

test('consents can be changed only once they are loaded, and only the chosen one changes', async () => {
  const marta = await logIn(bank, 'marta.serra');
  bank.faults = [{ kind: 'error', path: 'PrivacyConsent', times: 1 }];
  await renderScreen('UserProfileDataPrivacy');
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  expect(screen.queryByText('Modifica')).toBeNull();
  await press('Riprova');
  await press('Modifica');
  expect(screen.getByRole('button', { name: 'Modifica' })).toBeDisabled();
  fireEvent.press(within(screen.getByLabelText('Consenso d)2')).getByRole('radio', { name: 'Sì' }));
  await press('Modifica');
  await press('Conferma con PASSWORD');
  fireEvent.changeText(await screen.findByLabelText('Password'), marta.password);
  await press('Conferma');
  await screen.findByText('Hai modificato i tuoi consensi privacy');
  expect(marta.privacy).toEqual({
    contractualObligations: true,
    marketResearch: true,
    salePromotion: false,
    europeanPrivacy: true,
  });
  expect(operationsOf(bank).map(({ attempts }) => attempts)).toEqual([1]);
  await press('Torna ai tuoi dati');
  expect(getNavigationState().at(-1)?.name).toBe('UserProfileData');
});

test('going back from the form discards the chosen answers', async () => {
  await logIn(bank, 'marta.serra');
  await renderScreen('UserProfileDataPrivacy');
  await press('Modifica');
  fireEvent.press(within(screen.getByLabelText('Consenso d)1')).getByRole('radio', { name: 'No' }));
  await press('Gestione consensi privacy');
  expect(await screen.findAllByText('SÌ')).toHaveLength(1);
  await press('Modifica');
  expect(screen.getByRole('button', { name: 'Modifica' })).toBeDisabled();
});
