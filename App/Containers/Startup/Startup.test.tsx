import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { renderApp, renderScreen } from '../../../Tests/render';
import type { Fault } from '../../../Sandbox/bank';
import * as phone from '../../Device/permissions';
import { canNavigateBack, getNavigationState } from '../../Services/navigation';
import { store } from '../../Store';
import { settings, version } from '../../Utils/settings';

const bank = startBank();

const page = () => getNavigationState().map(({ name }) => name);

test.each<[string, Omit<Fault, 'path'> | undefined, string, string]>([
  ['without problems', undefined, version, 'Prelogin'],
  ['with an invalid minimum version', undefined, '99.1', 'Prelogin'],
  ['with an outdated version', undefined, '99.0.0', 'AppUpdate'],
  ['during maintenance', { kind: 'maintenance' }, version, 'ServicePage'],
  ['with an outdated version during maintenance', { kind: 'maintenance' }, '99.0.0', 'ServicePage'],
  ['after an error that isn’t maintenance', { kind: 'error' }, version, 'Prelogin'],
  ['after an error without any data', { kind: 'error', body: 'noData' }, version, 'Prelogin'],
  ['without a connection', { kind: 'lost' }, version, 'Prelogin'],
])('starting %s opens the right page', async (_, fault, minimumVersion, expected) => {
  bank.minimumVersion = minimumVersion;
  if (fault) bank.faults = [{ ...fault, path: 'environment.json' }];
  renderApp();
  await waitFor(() => expect(page()).toEqual([expected]));
  expect(canNavigateBack()).toBe(false);
});

test('the maintenance page has a built-in text if the content document can’t be loaded', async () => {
  bank.faults = [
    { kind: 'maintenance', path: 'environment.json' },
    { kind: 'lost', path: 'app-startup' },
  ];
  renderApp();
  expect(await screen.findByRole('heading', { name: 'Lavori in corso' })).toBeOnTheScreen();
  expect(screen.getByText('Per questo, non puoi accedere alla tua Area Clienti.')).toBeOnTheScreen();
});

test.each(['AppUpdate', 'ServicePage'] as const)('in the Trivex edition, %s names only Trivex', async (route) => {
  jest.replaceProperty(settings, 'APP', 'TRIVEX');
  await renderScreen(route);
  expect(await screen.findByLabelText('Trivex')).toBeOnTheScreen();
  expect(screen.queryByText(/Zynera/)).toBeNull();
});

test('an outdated version leads to the app store', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  bank.minimumVersion = '99.0.0';
  renderApp();
  fireEvent.press(await screen.findByRole('button', { name: 'Aggiorna' }));
  expect(openURL).toHaveBeenCalledWith(expect.stringContaining('/store/'));
});

test('the app asks for missing permissions until the customer grants them', async () => {
  let state: phone.PermissionState = 'denied';
  const states = async () => ({ location: state });
  jest.replaceProperty(phone, 'requiredPermissions', ['location'] as never);
  jest.spyOn(phone, 'checkPermissions').mockImplementation(states);
  jest.spyOn(phone, 'requestPermissions').mockImplementation(states);
  renderApp();

  fireEvent.press(await screen.findByRole('button', { name: 'Ho capito' }));
  expect(await screen.findByRole('heading', { name: 'Autorizzazioni App' })).toBeOnTheScreen();
  expect(bank.counts['/appBD/environment.json']).toBeUndefined();

  fireEvent.press(screen.getByRole('button', { name: 'Annulla' }));
  state = 'granted';
  fireEvent.press(await screen.findByRole('button', { name: 'Ho capito' }));
  await waitFor(() => expect(page()).toEqual(['Prelogin']));
});

test('if Android restarts the screens during a session, that session ends', async () => {
  await logIn(bank, 'sara.galli');
  renderApp();
  await waitFor(() => expect(page()).toEqual(['Prelogin']));
  expect(store.getState().user.logged).toBe(false);
  await waitFor(() => expect(bank.counts).toMatchObject({ '/clienti/pmc/appjson/LogoutServlet': 1, '/pkmslogout': 1 }));
});
