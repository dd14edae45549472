import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Customer } from '../../../../Sandbox/customer';
import { operationsOf } from '../../../../Sandbox/operations';
import { availableOn, availableOnLine } from '../../../../Sandbox/products';
import { holdBack, logIn, startBank } from '../../../../Tests/bank';
import { confirmWithPassword, press, renderScreen } from '../../../../Tests/render';
import { getNavigationState } from '../../../Services/navigation';

const bank = startBank();
let customer: Customer;

beforeEach(async () => {
  customer = await logIn(bank, 'alma.ricci');
});

const openHome = () => renderScreen('TolvenaIndex', { numeroPratica: customer.accounts[0]!.dossierNumber });

/** Of the row that names this amount. */
async function payInInstalments(place: number) {
  fireEvent.press((await screen.findAllByRole('button', { name: /^Rateizza: / }))[place]!);
}

test('two movements are paid back together, once, and are gone from the list', async () => {
  const [line] = customer.lines;
  const [left, balance] = [availableOnLine(line!), availableOn(customer.accounts[0]!)];
  await openHome();
  expect(await screen.findAllByRole('button', { name: /^Rateizza: / })).toHaveLength(4);
  await payInInstalments(1);
  await screen.findByText('Ferramenta Galli');
  expect(screen.queryByRole('button', { name: 'Rateizza questo movimento' })).toBeNull();
  await press('Aggiungi altri movimenti');

  await screen.findByText('Totale non raggiunto');
  screen.getByText('1 movimento selezionato');
  expect(screen.getByRole('button', { name: 'Conferma' })).toBeDisabled();
  fireEvent.press(screen.getByRole('checkbox', { name: /Libreria/ }));
  screen.getByText('Totale raggiunto');
  screen.getByText('2 movimenti selezionati');
  await press('Conferma');

  fireEvent.press(await screen.findByRole('radio', { name: /^3 rate/ }));
  expect(screen.getAllByText('TAN 9,90%').length).toBeGreaterThan(1);
  screen.getByText('Importo totale dovuto 107,25 €');
  await press('Conferma');
  await screen.findByText('Il tuo piano rimborso:');
  screen.getByText('TAN 9,90%');
  await confirmWithPassword(customer.password);
  await screen.findByText('Hai completato la tua\nrateizzazione con\nTolvena!');
  expect(operationsOf(bank).map(({ attempts }) => attempts)).toEqual([1]);
  expect([left - availableOnLine(line!), availableOn(customer.accounts[0]!) - balance]).toEqual([10_550, 10_550]);

  await press('Torna a Tolvena');
  expect(await screen.findAllByRole('button', { name: /^Rateizza: / })).toHaveLength(2);
  fireEvent.press(screen.getByRole('tab', { name: /RATEIZZATI/ }));
  await press('Dettagli');
  await screen.findByText('3 mesi');
});

test('of two plans of the same length the one that was pressed is taken', async () => {
  await openHome();
  await payInInstalments(3);
  await press('Rateizza questo movimento');
  const [, reduced] = await screen.findAllByRole('radio', { name: /^12 rate/ });
  fireEvent.press(reduced!);
  await press('Conferma');
  await screen.findByText('TAN 4,90%');
  await confirmWithPassword(customer.password);
  await screen.findByText(/Hai completato/);
  expect(customer.lines[0]!.uses.at(-1)?.plan).toMatchObject({ months: 12, tan: 4.9 });
});

test('a movement that is still on its way is paid back alone, from its own page too', async () => {
  const [account] = customer.accounts;
  const movement = account!.movements.find(({ pending, instalments }) => pending && instalments)!;
  await renderScreen('TolvenaInstallments', {
    dossierNumber: account!.dossierNumber,
    transactionFromDetail: { operationNumber: movement.number },
  });
  await screen.findByText('Agenzia Viaggi Lanterna');
  expect(screen.queryByRole('button', { name: 'Aggiungi altri movimenti' })).toBeNull();
  await press('Rateizza questo movimento');
  fireEvent.press(await screen.findByRole('radio', { name: /^6 rate/ }));
  await press('Conferma');
  await confirmWithPassword(customer.password);
  await screen.findByText(/Hai completato/);
  expect(movement.instalments).toBe(false);
  await press('Torna a Tolvena');
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('TolvenaIndex'));
});

test('plans for the one movement are not taken for several, however hasty the customer is', async () => {
  await openHome();
  await payInInstalments(3);
  const letGo = holdBack(bank, 'accountedInstallments');
  await press('Rateizza questo movimento');
  await press('Aggiungi altri movimenti');
  expect(screen.queryByText('Scegli i movimenti:')).toBeNull();
  await letGo();
  await screen.findByRole('radio', { name: /^3 rate/ });
  expect(screen.queryByText('Totale movimenti')).toBeNull();
  await press('Rateizza');
  await press('Aggiungi altri movimenti');
  await screen.findByText('1 movimento selezionato');
});

test('customers of the partner bank send what it wants; a wrong password changes nothing', async () => {
  customer = await logIn(bank, 'remo.santi');
  await openHome();
  await payInInstalments(3);
  await press('Rateizza questo movimento');
  fireEvent.press(await screen.findByRole('radio', { name: /^3 rate/ }));
  await press('Conferma');
  await confirmWithPassword('Sbagliata1');
  await screen.findByText('Password errata');
  expect(screen.queryByText(/Hai completato/)).toBeNull();
  await confirmWithPassword(customer.password);
  await screen.findByText(/Hai completato/);
});

test('where the answer got lost, the customer is led to what has become of it', async () => {
  await openHome();
  await payInInstalments(3);
  await press('Rateizza questo movimento');
  fireEvent.press(await screen.findByRole('radio', { name: /^3 rate/ }));
  await press('Conferma');
  bank.faults = [{ kind: 'lost', path: '/accounted/execute' }];
  await confirmWithPassword(customer.password);
  await press('Movimenti rateizzati');
  await press('Dettagli');
  await screen.findByText('3 mesi');
});

test('what the bank would not finance is said, and the choice stays', async () => {
  customer.lines[0]!.limit = 100;
  await openHome();
  await payInInstalments(0);
  await press('Rateizza questo movimento');
  await screen.findByText(
    'Il pagamento rateale non è disponibile perché non hai disponibilità sufficiente sulla tua linea di credito.',
  );
  expect(getNavigationState().at(-1)?.name).toBe('TolvenaInstallments');
});

test.each<[string, () => Promise<unknown>]>([
  [
    'where nothing is left to pay so',
    () => {
      for (const movement of customer.accounts[0]!.movements) movement.instalments = false;
      return openHome();
    },
  ],
  ['where the account isn’t theirs', () => renderScreen('TolvenaIndex', { numeroPratica: 'altrui' })],
])('%s', async (_, open) => {
  await open();
  await screen.findByText('Non hai movimenti\nda rateizzare');
  fireEvent.press(screen.getByRole('tab', { name: /RATEIZZATI/ }));
  await press('Vai ai movimenti rateizzabili');
  await screen.findByText('Non hai movimenti\nda rateizzare');
});
