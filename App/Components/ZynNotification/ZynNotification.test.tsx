import { act, fireEvent, screen } from '@testing-library/react-native';
import { actions, store } from '../../Store';
import { renderInApp } from '../../../Tests/render';
import { ZynNotification } from './index';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const say = (mainMessage: string) =>
  act(() => void store.dispatch(actions.setFeedback({ type: 'error', mainMessage })));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test('a message stays for three seconds, also one that takes the place of another', async () => {
  renderInApp(<ZynNotification />);
  say('Connessione assente');
  await wait(2000);
  say('Riprova più tardi');
  expect(screen.queryByText('Connessione assente')).toBeNull();
  await wait(2900);
  expect(screen.getByRole('alert')).toHaveTextContent('Riprova più tardi');
  await wait(200);
  expect(store.getState().feedback.open).toBe(false);
  await wait(500);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('who has read a message can close it', async () => {
  renderInApp(<ZynNotification />);
  say('Connessione assente');
  fireEvent.press(screen.getByRole('button', { name: 'Chiudi l’avviso' }));
  await wait(500);
  expect(screen.queryByRole('alert')).toBeNull();
});
