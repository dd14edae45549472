import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startBank } from '../../Tests/bank';
import { renderInApp, renderScreen, settle } from '../../Tests/render';
import { lazyScreen } from '../Components/LazyScreen';
import { ZynText } from '../Components/ZynText';
import { tables } from './tables';

startBank();

test('the home’s code downloads when the customer starts to type the password, not before', async () => {
  const prepare = jest.spyOn(tables.Auth.Home as { prepare: () => Promise<boolean> }, 'prepare');
  prepare.mockResolvedValue(true);
  await renderScreen('Login', { username: 'marta.serra' });
  const password = await screen.findByLabelText('Password');
  await settle();
  expect(prepare).not.toHaveBeenCalled();
  fireEvent.changeText(password, 'S');
  await waitFor(() => expect(prepare).toHaveBeenCalledTimes(1));
});

test('a screen that failed to preload downloads its code when it opens', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline'));
  const Late = lazyScreen(load.mockResolvedValue(() => <ZynText>Saldo</ZynText>));
  expect(await Late.prepare?.()).toBe(false);
  renderInApp(<Late />);
  expect(await screen.findByText('Saldo')).toBeOnTheScreen();
});
