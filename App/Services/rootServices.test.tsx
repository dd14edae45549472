import { act } from '@testing-library/react-native';
import { giveConsent } from '../Device/consent';
import { sendPush } from '../../Sandbox/services/push';
import { reportsOf } from '../../Sandbox/services/reports';
import { actions, store } from '../Store';
import { startBank } from '../../Tests/bank';
import { registerForPush } from './push';
import { trackPushEvent } from './pushEvents';
import { startRootServices } from './rootServices';
import { trackState } from './tracking';

const bank = startBank();
const user = () => store.getState().user;
const reports = (kind: string) => reportsOf(bank).filter((report) => report.kind === kind);

let stop: () => void;
beforeEach(() => {
  jest.useFakeTimers();
  stop = startRootServices();
});
afterEach(() => {
  stop();
  jest.useRealTimers();
});

const settle = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('device data is read only after the customer has granted the permissions', async () => {
  store.dispatch(actions.setIsPreLoginLoaded(true));
  await settle();
  expect(user().deviceInfo).toBeNull();
  store.dispatch(actions.setHasGrantedAllRequiredPermissions(true));
  await settle();
  const { deviceId, idfv, physicalDeviceIdentifier, hashedDeviceIdentifier } = user().deviceInfo ?? {};
  expect(deviceId).toMatch(/^[\da-f-]{36}$/);
  expect(hashedDeviceIdentifier).toMatch(/^[\da-f]{64}$/);
  expect(idfv).toMatch(/^[\da-f-]{36}$/);
  expect(physicalDeviceIdentifier).toBe(idfv);
});

test('push messages for this customer arrive while the app is open, those for others do not', async () => {
  await registerForPush('900');
  await settle(2000);
  sendPush(bank, { title: 'Ciao', alert: 'Hai un messaggio', extras: { 'com.urbanairship.title': 'Zynera' } }, '900');
  sendPush(bank, { title: 'Per altri' }, '901');
  sendPush(bank, { title: 'Dai un voto', extras: { ratingApp: 'true' } });
  await settle(2000);
  expect(user().pushNotification).toMatchObject({
    title: 'Ciao',
    extras: { a4stitle: 'Zynera', a4scontent: 'Hai un messaggio' },
  });
});

test('without consent no analytics are sent, but marketing events are', async () => {
  await giveConsent(false);
  trackState('areaPubblica.login');
  trackPushEvent('bonifico-sepa-new-ok', { IMPORTO: '10,00', DATA: 'ieri' });
  await settle();
  expect(reports('analytics')).toEqual([]);
  expect(reports('events')).toMatchObject([
    { content: { name: 'bonifico-sepa-new-ok', properties: { IMPORTO: '10,00', DATA: expect.any(Number) } } },
  ]);

  await giveConsent(true);
  trackState('areaPubblica.login');
  await settle();
  expect(reports('analytics')).toMatchObject([{ content: [{ kind: 'state', name: 'area-pubblica:login' }] }]);
});
