import { act, screen, waitFor } from '@testing-library/react-native';
import { startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as secureStore from '../../../Device/secureStore';
import { secureGet, secureRemove } from '../../../Services/credentials';
import { getNavigationState } from '../../../Services/navigation';
import { actions, store } from '../../../Store';
import '../screens';

jest.mock('../../Home/screens', () => ({ Home: () => null }));

startBank();
beforeEach(async () => {
  await secureRemove('fingerprintEnabled');
  store.dispatch(actions.setBiometrics('Fingerprint'));
});

const goesHome = () => waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('Home'));
const kind = () => store.getState().user.biometrics;

test.each(['Biometrics', 'BiometricsEnrollment'] as const)(
  '%s: who accepts logs in by finger from then on',
  async (route) => {
    await renderScreen(route, { biodataType: 'Fingerprint' });
    await press('Abilita il Touch ID');
    expect(await screen.findByText('Il Touch ID\nè stato abilitato!')).toBeOnTheScreen();
    expect([await secureGet('fingerprintEnabled'), kind()]).toEqual(['enabled', 'Fingerprint']);
    await press('Entra in home');
    await goesHome();
  },
);

test('who refuses types the password, until the app starts anew', async () => {
  await renderScreen('Biometrics', { biodataType: 'Face ID' });
  expect(screen.getByRole('heading', { name: 'Abilita il Face ID' })).toBeOnTheScreen();
  await press('Non adesso');
  await goesHome();
  expect([await secureGet('fingerprintEnabled'), kind()]).toEqual(['', null]);
});

test('nothing is enabled that the phone could not keep', async () => {
  jest.spyOn(secureStore, 'writeEntry').mockRejectedValue(new Error('locked'));
  await renderScreen('Biometrics', { biodataType: 'Fingerprint' });
  await press('Abilita il Touch ID');
  expect(await screen.findByText(/Non è stato possibile procedere/)).toBeOnTheScreen();
  expect(screen.queryByText(/è stato abilitato/)).toBeNull();
  act(() => void store.dispatch(actions.closeFeedback()));
});
