import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as backKey from '../../Device/backKey';
import { getConsentStatus, giveConsent, isBannerDue, showBanner, showPreferenceCentre } from '../../Device/consent';
import { renderInApp } from '../../../Tests/render';
import { CoverHost } from '../CoverHost';
import { ConsentDrawer } from './index';
// The drawer loads its content on demand. This import loads it in advance, so that a slow machine causes no timeout.
import './screens';

const press = async (role: 'button' | 'switch', name: string) =>
  fireEvent.press(await screen.findByRole(role, { name }));

let goBack = () => false;

beforeEach(() => {
  jest.spyOn(backKey, 'onBackKey').mockImplementation((handler) => {
    goBack = handler;
    return () => {};
  });
  renderInApp(
    <CoverHost>
      <ConsentDrawer />
    </CoverHost>,
  );
});

test('closing the preferences without an answer leads back to the consent banner', async () => {
  await AsyncStorage.clear();
  act(showBanner);
  await press('button', 'Personalizza');
  await screen.findByText('Le tue preferenze');
  await act(async () => void goBack());
  expect(await isBannerDue()).toBe(true);
  await press('button', 'Personalizza');
  await press('switch', 'Strumenti di analisi');
  await press('button', 'Conferma le mie scelte');
  expect(await getConsentStatus('ITA02')).toBe(1);
  expect(await isBannerDue()).toBe(false);
});

test('a customer can withdraw the consent', async () => {
  await giveConsent(true);
  act(showPreferenceCentre);
  expect(await screen.findByRole('switch', { name: 'Strumenti di analisi', checked: true })).toBeTruthy();
  await press('button', 'Rifiuta tutti');
  expect(await getConsentStatus('ITA02')).toBe(0);
});
