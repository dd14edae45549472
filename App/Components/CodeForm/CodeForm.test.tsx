import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../Tests/render';
import { CodeForm } from './index';

test('the code is checked once at a time, and only a refusal empties the field', async () => {
  let answer = (_refusal?: string) => {};
  const onSubmit = jest.fn(() => new Promise<string | void>((resolve) => (answer = resolve)));
  renderInApp(<CodeForm length={6} onSubmit={onSubmit} />);
  const field = screen.getByLabelText('Codice di conferma');
  await act(async () => fireEvent.changeText(field, '123456'));
  const press = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Conferma' })));
  await press();
  await press();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  await act(async () => answer());
  expect(field).toHaveDisplayValue('123456');
  await press();
  expect(onSubmit).toHaveBeenCalledTimes(2);
  await act(async () => answer('Codice errato'));
  expect(field).toHaveDisplayValue('');
  expect(screen.getByText('Codice errato')).toBeOnTheScreen();
});
