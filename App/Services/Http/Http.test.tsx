import { act } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { renderScreen } from '../../../Tests/render';
import type { FaultKind } from '../../../Sandbox/bank';
import { actions, store } from '../../Store';
import { settings } from '../../Utils/settings';
import { getNavigationState } from '../navigation';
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
