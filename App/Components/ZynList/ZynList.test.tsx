import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ZynList } from './index';

test('an amount of 0 is shown, and the tag appears only without an amount', () => {
  const tag = <Text>In corso</Text>;
  render(<ZynList title="Bonifico" amount={0} upTag={tag} />);
  expect(screen.getByText('0,00 €')).toBeOnTheScreen();
  expect(screen.queryByText('In corso')).toBeNull();
  screen.rerender(<ZynList title="Bonifico" amount={null} upTag={tag} />);
  expect(screen.getByText('In corso')).toBeOnTheScreen();
});

test('the link of a disabled row still works', () => {
  const [open, link] = [jest.fn(), jest.fn()];
  render(<ZynList title="Rata" disabled rightText="Dettagli" onPressLink={link} onPressElement={open} />);
  fireEvent.press(screen.getByText('Rata'));
  fireEvent.press(screen.getByRole('button', { name: 'Dettagli: Rata' }));
  expect([open.mock.calls.length, link.mock.calls.length]).toEqual([0, 1]);
});

test('a row with a link has a button for screen readers, and a tap anywhere on the row opens it', () => {
  const [open, link] = [jest.fn(), jest.fn()];
  render(<ZynList title="Rata" description="Gennaio" rightText="Dettagli" onPressLink={link} onPressElement={open} />);
  fireEvent.press(screen.getByRole('button', { name: 'Rata' }));
  fireEvent.press(screen.getByText('Gennaio'));
  expect([open.mock.calls.length, link.mock.calls.length]).toEqual([2, 0]);
});

const events = [
  { event: 'Aperta', customerDescr: 'Carta spedita', operationStatus: 'ok', operationDate: '20/01/2027' },
];

test.each([
  ['SAS', 'Carta spedita - 77'],
  ['car', 'Aperta - 123'],
  ['TCK', /^Aperta - Per ulteriori informazioni, .*l'id dell'operazione: 77$/],
])('a request of type %s lists its events', (type, text) => {
  const request = { type, identificationKey: '77', account: '123', trackingEvent: events };
  render(<ZynList title="Duplicato carta" pendingRequest={request} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByText('20/01/2027')).toBeOnTheScreen();
});
