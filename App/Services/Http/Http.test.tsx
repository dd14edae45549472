import CookieManager from '@preeternal/react-native-cookie-manager';
import { act } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { renderScreen } from '../../../Tests/render';
import type { FaultKind } from '../../../Sandbox/bank';
import { reportsOf } from '../../../Sandbox/services/reports';
import { actions, store } from '../../Store';
import { settings } from '../../Utils/settings';
import { getBrowserId } from '../fraudIdentifiers';
import { monitor } from '../monitoring';
import { getNavigationState } from '../navigation';
import { closeSessions } from '../session';
import { callChannelPlainService, callService, requestUpload } from './index';

const bank = startBank();

const PROFILE = '/digitalbank/CustomerManagementMng/rest/customerManagement/V1/profiles';

test.each<[FaultKind, string]>([
  ['lost', 'noAnswer'],
  ['slow', 'noAnswer'],
  ['maintenance', 'refused'],
])('a call that fails is not repeated: %s', async (kind, expected) => {
  await logIn(bank, 'giulia.conti');
  bank.counts = {};
  bank.faults = [{ kind, path: 'profiles', milliseconds: 500 }];
  jest.replaceProperty(settings, 'requestTimeout', 50);
  await expect(callChannelPlainService('GET', 'GetProfile')).rejects.toMatchObject({ kind: expected });
  expect(bank.counts).toEqual({ [PROFILE]: 1 });
});

test('when the session has expired, calls give nothing and the customer is at the login', async () => {
  await logIn(bank, 'giulia.conti');
  await renderScreen('Home');
  bank.expireAllSessions();
  await act(async () => {
    const answers = [callService('GetAllUserInfo'), callChannelPlainService('GET', 'GetProfile')];
    expect(await Promise.all(answers)).toEqual([undefined, undefined]);
  });
  expect(getNavigationState().map(({ name }) => name)).toEqual(['Prelogin', 'Login']);
});

test('that an earlier session is over is no news for whoever has logged in since', async () => {
  await logIn(bank, 'giulia.conti');
  await renderScreen('Assistenza');
  bank.faults = [{ kind: 'slow', path: 'profiles', milliseconds: 100, times: 1 }];
  const late = callChannelPlainService('GET', 'GetProfile');
  await closeSessions();
  await logIn(bank, 'giulia.conti');
  bank.faults = [{ kind: 'expired', path: 'profiles' }];
  await act(async () => expect(await late).toBeUndefined());
  expect(getNavigationState().at(-1)?.name).toBe('Assistenza');
  // Of the new session it is.
  await act(() => callChannelPlainService('GET', 'GetProfile'));
  expect(getNavigationState().at(-1)?.name).toBe('Login');
});

test('an upload that the bank has not taken fails', async () => {
  await logIn(bank, 'giulia.conti');
  bank.faults = [{ kind: 'error', path: 'documents' }];
  await expect(requestUpload('UploadDocument', new FormData())).rejects.toMatchObject({ kind: 'refused' });
});

test('a call says who makes it and what it belongs to', async () => {
  const send = jest.spyOn(globalThis, 'fetch');
  store.dispatch(actions.setDeviceInfo({ rivedoSdkData: '{"DeviceName":"Niccolò’s"}', hashedDeviceIdentifier: 'h' }));
  await callChannelPlainService('GET', 'Environment', {
    monitoring: { uuid: 'u', productName: 'p' },
    headers: { 'X-Device-Identifier': 'fresh' },
  });
  const headers = send.mock.calls[0]?.[1]?.headers as Record<string, string>;
  expect(headers).toMatchObject({
    'X-AppVersion': '6.0.0',
    'X-monitoring-uuid': 'u',
    'X-monitoring-service-id': '',
    'X-Device-Identifier': 'fresh',
  });
  expect(headers).not.toHaveProperty('X-OperationDetail');
  // Plain letters only, or some networks refuse the request; the text stays the same.
  expect(headers['X-RivedoSdkData']).toMatch(/^[ -~]+$/);
  expect(JSON.parse(headers['X-RivedoSdkData'] ?? '')).toEqual({ DeviceName: 'Niccolò’s' });
});

test('the bank can follow a standing order from its first call to its last', async () => {
  const send = jest.spyOn(globalThis, 'fetch');
  const order = monitor('HB_CONTO_CORRENTE', 'bonifico_ricorrente');
  const body = { periodicity: 'MONTHLY' };
  for (const monitoring of [
    order.first('prepare', 'periodicityMONTHLY'),
    order.next('execute', 'periodicityMONTHLY'),
  ]) {
    // No bank answers yet.
    await callChannelPlainService('POST', '/ordine', { body, monitoring }).catch(() => {});
  }
  const [executed, prepared] = reportsOf(bank).map(({ content }) => content);
  expect(prepared).toEqual({
    'x-monitoring-uuid': expect.stringMatching(/^[\da-f-]{36}$/),
    'x-monitoring-product-id': 'home-banking-conto-corrente',
    'x-monitoring-service-id': 'bonifico-ricorrente',
    'x-monitoring-sub-service-id': 'bonifico-ricorrente-step-1',
    'x-operationdetail': 'mensile',
  });
  expect(executed).toEqual({
    ...(prepared as object),
    'x-monitoring-sub-service-id': 'bonifico-ricorrente-step-2#',
  });
  expect(send.mock.calls.map(([, call]) => call?.body)).toEqual(Array(2).fill(JSON.stringify(body)));
});

test('the phone keeps the name that the fraud detection knows it by, whatever the bank calls it', async () => {
  await callChannelPlainService('GET', 'Environment');
  const { 'dint-id': kept } = await CookieManager.get(settings.baseURL);
  expect(kept?.value).toBe(await getBrowserId());
});
