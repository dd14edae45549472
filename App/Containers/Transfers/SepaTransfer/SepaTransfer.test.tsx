import { fireEvent, screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import type { Customer } from '../../../../Sandbox/customer';
import { availableOn } from '../../../../Sandbox/products';

const timers: any[] = [
  ...['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'],
  ...['requestAnimationFrame', 'cancelAnimationFrame', 'requestIdleCallback', 'cancelIdleCallback'],
  ...['nextTick', 'queueMicrotask', 'hrtime', 'performance'],
];

/** Only the clock is another: everything else takes its time. */
const setClock = (text: string) => jest.useFakeTimers({ now: new Date(text), doNotFake: timers });

const bank = startBank({ now: () => Date.now() });
let customer: Customer;

// Thursday.
beforeAll(() => void setClock('2026-03-12T10:00'));
beforeEach(async () => {
  setClock('2026-03-12T10:00');
  customer = await logIn(bank, 'bianca.sala');
});

const fill = (label: string, text: string) => {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
};

async function choose(name: string | RegExp) {
  fireEvent.press(await screen.findByRole('radio', { name }));
}

/** To the choice of the method. */
async function payBruno(amount: string) {
  await renderScreen('BonificoSepa');
  fireEvent.press((await screen.findAllByRole('radio'))[0]!);
  await press('Avanti');
  await screen.findByText('Quale importo vuoi inviare?');
  fill('Importo', amount);
  await press('Avanti');
  fireEvent.press(await screen.findByText('Bruno Salvetti'));
  await press('Avanti');
  await screen.findByText('Come vuoi inviarlo?');
}

async function confirm() {
  fireEvent.press(await screen.findByRole('button', { name: 'Conferma con PASSWORD' }));
  fireEvent.changeText(await screen.findByLabelText('Password'), customer.password);
  await press('Conferma');
}

test('an ordinary transfer goes to somebody saved', async () => {
  const before = availableOn(customer.accounts[0]!);
  await payBruno('12,34');
  await choose(/Bonifico Ordinario/);
  await press('Avanti');
  await screen.findByText('Ci siamo quasi!');
  fill('Causale*', 'Regalo');
  await press('Avanti');
  await screen.findByText('Riepilogo');
  screen.getByText('12,34 €');
  await confirm();
  await screen.findByText('Il bonifico è stato inserito!');
  expect(availableOn(customer.accounts[0]!)).toBe(before - 1_234);
});
