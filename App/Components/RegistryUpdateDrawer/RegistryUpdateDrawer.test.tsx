import { act, screen } from '@testing-library/react-native';
import { press, renderInApp } from '../../../Tests/render';
import { mockBackKey } from '../../../Tests/backKey';
import { actions, store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { RegistryUpdateDrawer } from './index';

jest.useFakeTimers();

const pressBack = mockBackKey();

const customerFrom = (nazione: string) => [{ domicilio: { indirizzo: { nazione } }, residenza: null }] as [object];

const show = (home: boolean) =>
  renderInApp(
    <CoverHost>
      <RegistryUpdateDrawer home={home} />
    </CoverHost>,
  );

const waitForAnimation = () => act(() => jest.advanceTimersByTimeAsync(600));

const title = () => screen.queryByText('Aggiorna i tuoi dati');

test('on the home a customer with an incomplete address sees the drawer and can close it', async () => {
  show(true);
  act(() => void store.dispatch(actions.setBauUserInfo(customerFrom('ITALIA'))));
  expect(title()).toBeNull();
  act(() => void store.dispatch(actions.setBauUserInfo(customerFrom(''))));
  expect(title()).toBeTruthy();
  await waitForAnimation();
  await press('Ho capito');
  await waitForAnimation();
  expect(title()).toBeNull();
});

test('before an operation the drawer only leads to the home', async () => {
  store.dispatch(actions.setBauUserInfo(customerFrom('')));
  show(false);
  await pressBack();
  await waitForAnimation();
  expect(title()).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Torna alla Home' })).toBeTruthy();
});
