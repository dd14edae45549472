import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FormControllerAmount } from './index';

const user = userEvent.setup();
const report = jest.fn();
beforeEach(() => report.mockClear());

const input = () => screen.getByLabelText('Importo');
const transfer = {
  label: 'Importo',
  maxValue: 60_000_00,
  maxMessage: "L'importo massimo consentito è 60.000,00 €",
  availableBalanceExceedMessage: 'Importo superiore al saldo',
  onChangeValue: report,
  onBlur: report,
};

test('reports cents at every key press, and formats the amount when the customer leaves the field', async () => {
  render(<FormControllerAmount {...transfer} infoMessage="Fino a 60.000 €" />);
  await user.type(input(), '1234.5', { skipBlur: true });
  expect(report).toHaveBeenLastCalledWith(123450, true);
  expect(input().props.value).toBe('1234,5');
  expect(screen.getByText('Fino a 60.000 €')).toBeOnTheScreen();
  await user.type(input(), '');
  expect(input().props.value).toBe('1.234,50');
  await user.clear(input());
  expect(report).toHaveBeenLastCalledWith(null, false);
  expect(screen.getByText('Inserisci un importo valido')).toBeOnTheScreen();
});

test.each(['blur', 'submitEditing'])(
  'a %s that a busy phone reports together with the last key keeps that key',
  (end) => {
    render(<FormControllerAmount {...transfer} />);
    fireEvent.changeText(input(), '125');
    act(() => {
      fireEvent.changeText(input(), '1250');
      fireEvent(input(), end);
    });
    expect(report).toHaveBeenLastCalledWith(125000, true);
    expect(input().props.value).toBe('1.250,00');
  },
);

test('an accepted amount becomes invalid when the new account has too low a balance', async () => {
  render(<FormControllerAmount {...transfer} availableBalance={70_000_00} />);
  await user.type(input(), '60000');
  expect(report).toHaveBeenLastCalledWith(60_000_00, true);
  screen.rerender(<FormControllerAmount {...transfer} availableBalance={10_00} />);
  expect(report).toHaveBeenLastCalledWith(60_000_00, false);
  expect(screen.getByText('Importo superiore al saldo')).toBeOnTheScreen();
});

test('`roundDecimal` drops the cents, and a reset restores the default amount', async () => {
  const options = { ...transfer, showCurrency: true, roundDecimal: true, defaultValue: '50' };
  render(<FormControllerAmount {...options} />);
  expect(input().props.value).toBe('50 €');
  await user.clear(input());
  await user.type(input(), '1234,99');
  expect(report).toHaveBeenLastCalledWith(123400, true);
  expect(input().props.value).toBe('1.234 €');
  const onResetDefault = jest.fn();
  screen.rerender(<FormControllerAmount {...options} resetDefault onResetDefault={onResetDefault} />);
  expect(onResetDefault).toHaveBeenCalledTimes(1);
  expect(input().props.value).toBe('50 €');
});
