import { act, fireEvent, screen } from '@testing-library/react-native';
import { actions, store } from '../../Store';
import { renderInApp } from '../../../Tests/render';
import { ZynNotification } from './index';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const showError = (mainMessage: string) =>
  act(() => void store.dispatch(actions.setFeedback({ type: 'error', mainMessage })));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test.each(['Riprova più tardi', 'Connessione assente'])(
  '"%s" stays for three seconds after replacing another message',
  async (text) => {
    renderInApp(<ZynNotification />);
    showError('Connessione assente');
    await wait(2000);
    showError(text);
    await wait(2900);
    expect(screen.getByRole('alert')).toHaveTextContent(text);
    await wait(200);
    expect(store.getState().feedback.open).toBe(false);
    await wait(500);
    expect(screen.queryByRole('alert')).toBeNull();
  },
);

test('a long message stays long enough to be read', async () => {
  renderInApp(<ZynNotification />);
  showError("Non sappiamo se l'operazione è andata a buon fine. Controlla prima di riprovare.");
  await wait(5000);
  expect(store.getState().feedback.open).toBe(true);
  await wait(2000);
  expect(store.getState().feedback.open).toBe(false);
});

test('the customer can close a message', async () => {
  renderInApp(<ZynNotification />);
  showError('Connessione assente');
  fireEvent.press(screen.getByRole('button', { name: 'Chiudi l’avviso' }));
  await wait(500);
  expect(screen.queryByRole('alert')).toBeNull();
});
