import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { press, renderInApp } from '../../../Tests/render';
import { printDate } from '../../Utils/dates';
import { CoverHost } from '../CoverHost';
import { ZynDatePickerDrawer } from './index';
// Loads the calendar in advance, so that loading doesn't count towards the first test's time limit.
import '../ZynDatePicker/Months';

const THURSDAY = new Date(2026, 3, 2, 9).getTime();

jest.useFakeTimers({ now: THURSDAY, advanceTimers: true });

const confirmed = jest.fn();

function Screen({ value }: { value?: number }) {
  const [visible, setVisible] = useState(true);
  return (
    <>
      <Text onPress={() => setVisible(true)}>Apri</Text>
      <ZynDatePickerDrawer
        visible={visible}
        label="Data esecuzione"
        value={value}
        isValidDate={value !== undefined}
        initialDate={THURSDAY}
        minDate={THURSDAY}
        onBack={() => setVisible(false)}
        onConfirm={(day) => confirmed(printDate(day))}
      />
    </>
  );
}

const open = async (value?: number) => {
  confirmed.mockClear();
  renderInApp(
    <CoverHost>
      <Screen value={value} />
    </CoverHost>,
  );
  await screen.findByRole('button', { name: /^Venerdì 3 Aprile 2026/ });
};

const waitForAnimation = () => act(() => jest.advanceTimersByTimeAsync(600));

const field = () => screen.getByLabelText('Data esecuzione');

test('confirming without a change returns the proposed day', async () => {
  await open();
  await press('CONFERMA');
  expect(confirmed).toHaveBeenCalledWith('02/04/2026');
});

test('a typed day can be confirmed, but a public holiday cannot', async () => {
  await open();
  fireEvent.changeText(field(), '06/04/2026');
  expect(screen.getByRole('button', { name: 'CONFERMA' })).toBeDisabled();
  fireEvent.changeText(field(), '07/04/2026');
  await press('CONFERMA');
  expect(confirmed).toHaveBeenCalledWith('07/04/2026');
});

test('a tapped day appears in the text field, and public holidays cannot be tapped', async () => {
  await open(new Date(2026, 3, 8).getTime());
  expect(field()).toHaveDisplayValue('08/04/2026');
  expect(screen.getByRole('button', { name: /^Lunedì 6 Aprile 2026/ })).toBeDisabled();
  fireEvent.changeText(field(), '0');
  fireEvent.press(screen.getByRole('button', { name: /^Venerdì 3 Aprile 2026/ }));
  expect(field()).toHaveDisplayValue('03/04/2026');
  await press('CONFERMA');
  expect(confirmed).toHaveBeenCalledWith('03/04/2026');
});

test('a typed day that was not confirmed is discarded when the drawer closes', async () => {
  await open();
  await waitForAnimation();
  fireEvent.changeText(field(), '0');
  await press('Annulla');
  await waitForAnimation();
  expect(screen.queryByText('CONFERMA')).toBeNull();
  await act(async () => void fireEvent.press(screen.getByText('Apri')));
  await press('CONFERMA');
  expect(confirmed).toHaveBeenCalledWith('02/04/2026');
});
