import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../Tests/render';
import { CodeForm } from './index';

test('a second press while the code is being checked changes nothing', async () => {
  let answer = (_problem?: string) => {};
  const onSubmit = jest.fn(() => new Promise<string | void>((resolve) => (answer = resolve)));
  renderInApp(<CodeForm length={6} onSubmit={onSubmit} />);
  const field = screen.getByLabelText('Codice di conferma');
  await act(async () => fireEvent.changeText(field, '123456'));
  for (let press = 0; press < 2; press += 1) {
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Conferma' })));
  }
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(field).toHaveDisplayValue('123456');
  await act(async () => answer('Codice errato'));
  expect(field).toHaveDisplayValue('');
  expect(screen.getByText('Codice errato')).toBeOnTheScreen();
});
