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

const expectHome = () => waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('Home'));
const kind = () => store.getState().user.biometrics;

test.each(['Biometrics', 'BiometricsEnrollment'] as const)(
  '%s: a customer who accepts can log in by fingerprint from then on',
  async (route) => {
    await renderScreen(route, { biodataType: 'Fingerprint' });
    await press('Abilita il Touch ID');
    expect(await screen.findByText('Il Touch ID\nè stato abilitato!')).toBeOnTheScreen();
    expect([await secureGet('fingerprintEnabled'), kind()]).toEqual(['enabled', 'Fingerprint']);
    await press('Entra in home');
    await expectHome();
  },
);

test('a customer who refuses biometrics logs in by password until the app restarts', async () => {
  await renderScreen('Biometrics', { biodataType: 'Face ID' });
  expect(screen.getByRole('heading', { name: 'Abilita il Face ID' })).toBeOnTheScreen();
  await press('Non adesso');
  await expectHome();
  expect([await secureGet('fingerprintEnabled'), kind()]).toEqual(['', null]);
});

test('biometrics aren’t enabled if the phone can’t save the setting', async () => {
  jest.spyOn(secureStore, 'writeEntry').mockRejectedValue(new Error('locked'));
  await renderScreen('Biometrics', { biodataType: 'Fingerprint' });
  await press('Abilita il Touch ID');
  expect(await screen.findByText(/Non è stato possibile procedere/)).toBeOnTheScreen();
  expect(screen.queryByText(/è stato abilitato/)).toBeNull();
  act(() => void store.dispatch(actions.closeFeedback()));
});
