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
  const hear = listen.mock.calls.find(([event]) => event === 'change')?.[1];
  return async (...steps: AppStateStatus[]) => {
    act(() => steps.forEach((step) => hear?.(step)));
    await settle();
  };
}

test.each<[AppStateStatus[], phone.PermissionState, boolean]>([
  [['background', 'active'], 'denied', true],
  [['background', 'active'], 'blocked', false],
  [['background', 'active'], 'granted', false],
  [['inactive', 'active'], 'denied', false],
])('after %j with the permission %s the customer is asked: %s', async (steps, now, expected) => {
  state = now;
  const go = start();
  await go(...steps);
  expect(isOpen()).toBe(expected);
});

test('whoever won’t allow it is logged out at the bank, too', async () => {
  await logIn(bank, 'mario.rossi');
  const go = start();
  await go('background', 'active');
  fireEvent.press(screen.getByRole('button', { name: 'Annulla' }));
  await waitFor(() => expect(store.getState().user.logged).toBe(false));
  expect(bank.counts).toMatchObject({ '/clienti/pmc/appjson/LogoutServlet': 1, '/pkmslogout': 1 });
});

test('what the phone asks for in vain is left to its settings', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const go = start();
  await go('background', 'active');
  const allow = () => fireEvent.press(screen.getByRole('button', { name: 'Autorizza' }));
  allow();
  await waitFor(() => expect(openSettings).toHaveBeenCalled());
  expect(isOpen()).toBe(true);
  state = 'granted';
  allow();
  await waitFor(() => expect(isOpen()).toBe(false));
});
