import { act, screen } from '@testing-library/react-native';
import { press, renderInApp } from '../../../Tests/render';
import { giveBackKey } from '../../../Tests/backKey';
import { actions, store } from '../../Store';
import { CoverHost } from '../CoverHost';
import { RegistryUpdateDrawer } from './index';

jest.useFakeTimers();

const pressBack = giveBackKey();

const from = (nazione: string) => [{ domicilio: { indirizzo: { nazione } }, residenza: null }] as [object];

const show = (home: boolean) =>
  renderInApp(
    <CoverHost>
      <RegistryUpdateDrawer home={home} />
    </CoverHost>,
  );

const aMoment = () => act(() => jest.advanceTimersByTimeAsync(600));

const title = () => screen.queryByText('Aggiorna i tuoi dati');

test('a customer without an address hears of it on the home, and can wave it away', async () => {
  show(true);
  act(() => void store.dispatch(actions.setBauUserInfo(from('ITALIA'))));
  expect(title()).toBeNull();
  act(() => void store.dispatch(actions.setBauUserInfo(from(''))));
  expect(title()).toBeTruthy();
  await aMoment();
  await press('Ho capito');
  await aMoment();
  expect(title()).toBeNull();
});

test('before an operation there is only the way home', async () => {
  store.dispatch(actions.setBauUserInfo(from('')));
  show(false);
  await pressBack();
  await aMoment();
  expect(title()).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Torna alla Home' })).toBeTruthy();
});
