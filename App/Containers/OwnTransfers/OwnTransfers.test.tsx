import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { press, renderScreen } from '../../../Tests/render';
import type { Customer } from '../../../Sandbox/customer';
import { operationsOf } from '../../../Sandbox/operations';
import { availableOn } from '../../../Sandbox/products';
import { getNavigationState } from '../../Services/navigation';
import { printDate } from '../../Utils/dates';

const bank = startBank();
let customer: Customer;

beforeEach(async () => {
  customer = await logIn(bank, 'bianca.sala');
});

const balances = () => customer.accounts.map(availableOn);

/** Goes on from the step of that title, once it shows and `act` has filled it in. */
async function pass(step: string, act?: () => void) {
  await screen.findByText(step);
  act?.();
  await press('Avanti');
}

const choose = (place: number) => () => fireEvent.press(screen.getAllByRole('radio')[place]!);

const type = (label: string, text: string) => () => {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
};

async function confirm(times = 1) {
  const button = await screen.findByRole('button', { name: 'Conferma con PASSWORD' });
  for (let count = 0; count < times; count += 1) fireEvent.press(button);
  fireEvent.changeText(await screen.findByLabelText('Password'), customer.password);
  await press('Conferma');
}

test('money moves once, whatever the haste, and the list has it', async () => {
  const [home = 0, travel = 0, deposit] = balances();
  await renderScreen('GirocontiIndex');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Giroconto' }))[0]!);
  await pass('Scegli il prodotto', choose(0));
  await pass('Scegli il conto di accredito', choose(0));
  await pass("Scegli l'importo", type('Importo del giroconto (€)', '1,15'));
  await pass('Scegli la causale e la data');
  await screen.findByText('Riepilogo');
  screen.getByText('1,15 €');
  await confirm(2);
  await screen.findByText('Hai effettuato\nun giroconto!');
  expect(balances()).toEqual([home - 115, travel + 115, deposit]);
  expect(operationsOf(bank).map(({ attempts }) => attempts)).toEqual([1]);
  await press('Ok, capito');
  expect(await screen.findAllByText('1,15 €')).toHaveLength(2);
});
