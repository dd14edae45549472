import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { renderInApp, settle } from '../../../Tests/render';
import * as phone from '../../Device/permissions';
import { store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { ZynPermissionsDrawer } from './index';

const bank = startBank();
let state: phone.PermissionState;

beforeEach(() => {
  state = 'denied';
  const states = async () => ({ location: state });
  jest.replaceProperty(phone, 'requiredPermissions', ['location'] as never);
  jest.spyOn(phone, 'checkPermissions').mockImplementation(states);
  jest.spyOn(phone, 'requestPermissions').mockImplementation(states);
});

const isOpen = () => store.getState().app.permissionsDrawerOpen;

function start() {
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderInApp(
    <CoverHost>
      <ZynPermissionsDrawer />
    </CoverHost>,
  );
  const onAppStateChange = listen.mock.calls.find(([event]) => event === 'change')?.[1];
  return async (...steps: AppStateStatus[]) => {
    act(() => steps.forEach((step) => onAppStateChange?.(step)));
    await settle();
  };
}

test.each<[AppStateStatus[], phone.PermissionState, boolean]>([
  [['background', 'active'], 'denied', true],
  [['background', 'active'], 'blocked', false],
  [['background', 'active'], 'granted', false],
  [['inactive', 'active'], 'denied', false],
])('after %j with the location permission %s, the drawer is open: %s', async (steps, now, expected) => {
  state = now;
  const changeAppState = start();
  await changeAppState(...steps);
  expect(isOpen()).toBe(expected);
});

test('a customer who refuses the permission is logged out, also at the bank', async () => {
  await logIn(bank, 'mario.rossi');
  const changeAppState = start();
  await changeAppState('background', 'active');
  fireEvent.press(screen.getByRole('button', { name: 'Annulla' }));
  await waitFor(() => expect(store.getState().user.logged).toBe(false));
  expect(bank.counts).toMatchObject({ '/clienti/pmc/appjson/LogoutServlet': 1, '/pkmslogout': 1 });
});

test('if the phone does not grant the permission, its settings open', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const changeAppState = start();
  await changeAppState('background', 'active');
  const allow = () => fireEvent.press(screen.getByRole('button', { name: 'Autorizza' }));
  allow();
  await waitFor(() => expect(openSettings).toHaveBeenCalled());
  expect(isOpen()).toBe(true);
  state = 'granted';
  allow();
  await waitFor(() => expect(isOpen()).toBe(false));
});
