import { fireEvent, screen } from '@testing-library/react-native';
import type { Customer } from '../../../../Sandbox/customer';
import { operationsOf } from '../../../../Sandbox/operations';
import { newPortability } from '../../../../Sandbox/portabilities';
import { logIn, startBank } from '../../../../Tests/bank';
import { confirmWithPassword, press, renderScreen, settle } from '../../../../Tests/render';

const bank = startBank();
let customer: Customer;

beforeEach(async () => {
  customer = await logIn(bank, 'alma.ricci');
});

const open = (newRequest = false) =>
  renderScreen('Ulvesta', { numeroPratica: customer.accounts[0]!.dossierNumber, newRequest });

const OLD = 'IT60X0542811101000000123456';

const tick = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }));

/** Goes on from the step of that title, once it shows. */
async function pass(title: string) {
  await screen.findByText(title);
  await press('Avanti');
}

test('the customer sees their requests, and gets a form on paper for another', async () => {
  await open();
  expect(await screen.findAllByText('In corso')).toHaveLength(2);
  for (const text of ['Completata', 'Rifiutata']) screen.getByText(text);
  await press('Nuova richiesta di trasferimento');
  await press('Scarica modulo');
  await screen.findByText('Le tue richieste');
});

/** The one that the bank's list has still among those that are being carried out. */
async function openPaused() {
  await open();
  fireEvent.press((await screen.findAllByText('In corso')).at(-1)!);
  await screen.findByText('In sospeso');
}

test('one that was put aside is deleted', async () => {
  const count = customer.portabilities!.length;
  await openPaused();
  await press('Elimina richiesta');
  await press('Conferma eliminazione');
  await screen.findByText('La tua richiesta è stata eliminata');
  expect(await screen.findAllByText('In corso')).toHaveLength(1);
  expect(customer.portabilities).toHaveLength(count - 1);
});

test('one that was put aside is taken up again, changed and signed, once', async () => {
  const paused = customer.portabilities!.find(({ status }) => status === 'In sospeso')!;
  await openPaused();
  await press('Riprendi richiesta');
  expect((await screen.findByLabelText('IBAN')).props.value).toBe(paused.from.iban);
  await pass('Dati del conto da trasferire');
  await pass('Dati del nuovo conto corrente');
  await screen.findByRole('checkbox', { name: /uscita/ });
  tick(/Chiusura/);
  await pass('Scegli cosa trasferire');
  await pass('Ordini permanenti di\nbonifico in uscita');
  await screen.findByText(/La chiusura del conto originario/);
  await press('Conferma');
  await confirmWithPassword(customer.password);
  await screen.findByText('Hai inserito la tua richiesta!');
  expect(paused).toMatchObject({
    status: 'In esecuzione',
    wish: { closeOtherAccountFlag: true, allPermOrderFlag: true },
  });
  expect(operationsOf(bank).map(({ attempts }) => attempts)).toEqual([1]);
});

test('a new one asks about what is to be brought over, and can be put aside', async () => {
  await open(true);
  await press('Ok, voglio andare avanti');
  fireEvent.changeText(await screen.findByLabelText('IBAN'), OLD.toLowerCase());
  await pass('Dati del conto da trasferire');
  await pass('Dati del nuovo conto corrente');
  await screen.findByRole('checkbox', { name: /entrata/ });
  expect(screen.getByRole('button', { name: 'Avanti' })).toBeDisabled();
  tick(/entrata/);
  await press('Avanti');

  fireEvent.changeText(await screen.findByLabelText('Nome e cognome o ragione sociale mittente'), 'Corvena Srl');
  fireEvent.press(screen.getByRole('combobox', { name: 'Nazione del mittente' }));
  fireEvent.press(await screen.findByRole('radio', { name: 'ITALIA' }));
  await press('Avanti');
  fireEvent.changeText(await screen.findByLabelText('Via, piazza...'), 'Via del Mare');
  fireEvent.changeText(screen.getByLabelText('N.civico'), '3');
  fireEvent.changeText(screen.getByLabelText('CAP'), '00184');
  await screen.findByText(/ROMA \(RM\)/i);
  await press('Avanti');
  await screen.findByText(/Provvederò in autonomia/);
  await press('Sospendi');
  await press('Conferma');
  await screen.findByText('Operazione completata');
  expect(customer.portabilities![0]).toMatchObject({
    status: 'In sospeso',
    from: { iban: OLD },
    wish: { transfCreditList: [{ address: 'Via del Mare 3', cap: '00184', nation: 'ITA' }] },
  });
});

test('the bank makes one request of it, however often its contract is read and the password typed', async () => {
  customer = await logIn(bank, 'remo.santi');
  await open(true);
  await press('Ok, voglio andare avanti');
  fireEvent.changeText(await screen.findByLabelText('IBAN'), OLD);
  await pass('Dati del conto da trasferire');
  await pass('Dati del nuovo conto corrente');
  await screen.findByRole('checkbox', { name: /Chiusura/ });
  tick(/Chiusura/);
  await press('Avanti');
  await press('Conferma');
  for (const _ of ['first', 'again']) {
    await press('Scarica contratto in PDF');
    await settle();
  }
  await confirmWithPassword('Sbagliata1');
  await screen.findByText('Password errata!');
  await confirmWithPassword(customer.password);
  await screen.findByText('Hai inserito la tua richiesta!');
  expect(customer.portabilities).toHaveLength(1);
});

test('of an account that isn’t theirs the customer sees no requests', async () => {
  await renderScreen('Ulvesta', { numeroPratica: 'altrui' });
  await screen.findByText('Non hai effettuato nessuna\nrichiesta di trasferimento');
});

test('why the bank shows no requests is said in its own words', async () => {
  const handle = bank.handle.bind(bank);
  jest.spyOn(bank, 'handle').mockImplementation(async (request) => {
    const answer = await handle(request);
    if (!request.url.includes('/portabilities?')) return answer;
    return {
      ...answer,
      body: '{"data":{"messageResponse":{"code":"KO","description":"Servizio chiuso fino alle 8"}}}',
    };
  });
  await open();
  await screen.findByText('Servizio chiuso fino alle 8');
});

test('whoever holds the old account as well has only to sign', async () => {
  const { iban } = customer.accounts[0]!;
  const shared = newPortability(iban, bank.now() + 30 * 86_400_000, 'In attesa di firma', {
    isCosigned: true,
    listed: 'In esecuzione',
  });
  customer.portabilities = [shared];
  await open();
  fireEvent.press(await screen.findByText('In corso'));
  fireEvent.press(await screen.findByRole('button', { name: 'Firma' }));
  fireEvent.changeText(await screen.findByLabelText('Password'), customer.password);
  await press('Conferma');
  await screen.findByText('Il contratto è stato firmato!');
  expect(shared.status).toBe('In esecuzione');
});
