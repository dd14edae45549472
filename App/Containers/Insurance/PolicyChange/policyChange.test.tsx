import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Customer } from '../../../../Sandbox/customer';
import { operationsOf } from '../../../../Sandbox/operations';
import { reportsOf } from '../../../../Sandbox/services/reports';
import { changeAnswers, lastCode, logIn, startBank } from '../../../../Tests/bank';
import { confirmWithPassword, press, renderScreen, settle } from '../../../../Tests/render';
import { getNavigationState, navigate, navigateBack } from '../../../Services/navigation';
import { store } from '../../../Store';

const bank = startBank();
const message = () => store.getState().feedback.mainMessage;
const attempts = () => operationsOf(bank).map((one) => one.attempts);

const policyOf = ({ policies }: Customer) => policies[0]!;
const activePacks = (customer: Customer) =>
  policyOf(customer)
    .covers.filter(({ until }) => !until)
    .map(({ code, level }) => code + level);

async function openPack(username: string, name: RegExp) {
  const customer = await logIn(bank, username);
  await renderScreen('ModifyOndeva', { numeroPratica: policyOf(customer).dossierNumber });
  fireEvent.press(await screen.findByRole('button', { name }));
  return customer;
}

async function raise(level: RegExp) {
  await press('Modifica');
  expect(await screen.findByRole('button', { name: 'Avanti' })).toBeDisabled();
  fireEvent.press(await screen.findByRole('radio', { name: level }));
  await press('Avanti');
}

test('a level changes once, only with the right password, and the list of packs then shows the new level', async () => {
  const livia = await openPack('livia.corsi', /^Infortuni Attivo/);
  await raise(/^ALTO/);
  // The premium leaves out the coverage that is about to end.
  expect(await screen.findByText('9,20 €')).toBeOnTheScreen();
  expect(screen.getByText(/^Base - 9,00 € al mese fino al \d\d\/\d\d\/\d{4}$/)).toBeOnTheScreen();
  await confirmWithPassword('Sbagliata1');
  await waitFor(() => expect(message()).toBe('Password non valida!'));
  expect(activePacks(livia)).toEqual(['DG01M', 'DG04B']);

  await confirmWithPassword('Segreta1');
  await screen.findByText('Hai modificato il livello di protezione del pacchetto assicurativo!');
  expect(activePacks(livia)).toEqual(['DG04B', 'DG01H']);
  expect(attempts()).toEqual([1, 1]);
  await press('Continua a modificare la polizza');
  expect(await screen.findByRole('button', { name: /^Infortuni Attivo.*Alto 6,00 €/ })).toBeOnTheScreen();
});

test('when the levels fail to load, the customer can retry', async () => {
  bank.faults = [{ kind: 'error', path: 'checkInsuranceCompatibility' }];
  await openPack('livia.corsi', /^Infortuni Attivo/);
  await press('Modifica');
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  bank.faults = [];
  await press('Riprova');
  expect(await screen.findByRole('radio', { name: /^MEDIO \(Attuale\)/ })).toBeOnTheScreen();
});

test('a failure beside an empty list isn’t shown as no surcharge', async () => {
  changeAnswers(bank, 'ondeva/V1/getPricing', () => '{"data":{"rate":[]},"errors":[{"errorCode":"F1"}]}');
  await openPack('livia.corsi', /^Infortuni Attivo/);
  await raise(/^ALTO/);
  await waitFor(() => expect(message()).toMatch(/^Non è stato possibile/));
  expect(screen.queryByText('Riepilogo')).toBeNull();
});

test('while the offer hasn’t loaded, a pack can’t be removed and no code is sent', async () => {
  bank.faults = [{ kind: 'error', path: 'checkInsuranceCompatibility' }];
  const tullio = await openPack('tullio.neri', /^Protezione carte Attivo/);
  await press('Elimina');
  await settle();
  const codes = bank.outbox.length;
  bank.faults = [];
  await press('Conferma con OTP');
  await waitFor(() => expect(message()).toMatch(/^Non è stato possibile/));
  expect([bank.outbox.length, activePacks(tullio)]).toEqual([codes, ['DG05B']]);
  await settle();
  await press('Conferma con OTP');
  expect(await screen.findByLabelText('Codice di conferma')).toBeOnTheScreen();
});

test('analytics record the step at which a change failed', async () => {
  await openPack('livia.corsi', /^Infortuni Attivo/);
  await press('Elimina');
  bank.faults = [{ kind: 'error', path: 'prepareOTP' }];
  await press('Conferma con PASSWORD');
  const data = expect.objectContaining({ name: 'errore', data: expect.objectContaining({ step_name: 'Riepilogo' }) });
  await waitFor(() => expect(reportsOf(bank)).toContainEqual(expect.objectContaining({ content: [data] })));
});

test('after a lost answer the customer sees the reloaded packs before changing another', async () => {
  const livia = await openPack('livia.corsi', /^Infortuni Attivo/);
  await press('Elimina');
  bank.faults = [
    { kind: 'lost', path: 'checkInsuranceChange' },
    { kind: 'error', path: 'prepareActiveCoversPage' },
  ];
  await confirmWithPassword('Segreta1');
  await waitFor(() => expect(getNavigationState().at(-1)?.name).toBe('ModifyOndeva'));
  expect(message()).toMatch(/^Non sappiamo/);
  expect(activePacks(livia)).toEqual(['DG04B']);
  // While the policy's current packs are unknown, the app offers no changes.
  await screen.findByText('Non siamo riusciti a caricare i dati.');
  expect(screen.queryByRole('button', { name: /^Infortuni/ })).toBeNull();
  bank.faults = [];
  await press('Riprova');
  expect(await screen.findByRole('button', { name: /^Infortuni Disponibile/ })).toBeOnTheScreen();
});

test('a customer without an account confirms by code, and removing the last pack ends the policy', async () => {
  const tullio = await openPack('tullio.neri', /^Protezione carte Attivo/);
  await press('Elimina');
  const type = async (code: string) => {
    fireEvent.changeText(await screen.findByLabelText('Codice di conferma'), code);
    const button = screen.getAllByRole('button', { name: 'Conferma con OTP' }).at(-1);
    await waitFor(() => expect(button).toBeEnabled());
    fireEvent.press(button!);
  };
  await press('Conferma con OTP');
  await screen.findByLabelText('Codice di conferma');
  await type(lastCode(bank) === '000000' ? '000001' : '000000');
  await waitFor(() => expect(message()).toMatch(/^OTP errato!/));
  await press('Conferma con OTP');
  await screen.findByLabelText('Codice di conferma');
  await type(lastCode(bank));
  await screen.findByText('Hai eliminato il pacchetto assicurativo!');
  expect(policyOf(tullio).status).toBe('IND');
});

test('after a change of the paying account, the next change of a pack keeps that account', async () => {
  const livia = await logIn(bank, 'livia.corsi');
  const [, studio, travel] = livia.accounts;
  const { dossierNumber: numeroPratica } = policyOf(livia);
  await renderScreen('BankAccountModify', { numeroPratica });
  // The typed IBAN is ignored once the customer selects one of their own accounts.
  await press('Voglio utilizzare un altro Conto');
  fireEvent.changeText(await screen.findByLabelText('Nuovo IBAN da collegare'), studio!.iban);
  fireEvent.press(screen.getAllByRole('radio').at(-1)!);
  await press('Avanti');
  await screen.findByText('Riepilogo');
  expect(screen.getByText(travel!.iban)).toBeOnTheScreen();
  await confirmWithPassword('Segreta1');
  await screen.findByText("Hai modificato l'IBAN collegato alla tua polizza!");
  expect(policyOf(livia).iban).toBe(travel!.iban);
  // "Indietro" must not lead back to the completed change.
  await press('Ok, torna a Servizi e impostazioni');
  expect(getNavigationState().map(({ name }) => name)).toEqual(['Home', 'PolizzeLibereServicesSettings']);

  act(() => navigate('ModifyOndeva', { numeroPratica }));
  fireEvent.press(await screen.findByRole('button', { name: /^Infortuni Attivo/ }));
  await press('Elimina');
  await confirmWithPassword('Segreta1');
  await screen.findByText('Hai eliminato il pacchetto assicurativo!');
  expect(policyOf(livia).iban).toBe(travel!.iban);
});

test('a pack’s form that a link from outside has covered doesn’t send back the policy’s old account', async () => {
  const livia = await openPack('livia.corsi', /^Infortuni Attivo/);
  await press('Elimina');
  await screen.findByText('Riepilogo');
  const policy = policyOf(livia);
  const before = policy.iban;
  act(() => navigate('BankAccountModify', { numeroPratica: policy.dossierNumber }));
  fireEvent.press((await screen.findAllByRole('radio')).at(-1)!);
  await press('Avanti');
  await screen.findByText('Riepilogo');
  bank.faults = [
    { kind: 'lost', path: 'updateIban', times: 1 },
    { kind: 'error', path: 'productsLight' },
  ];
  await confirmWithPassword(livia.password);
  await screen.findByText(/^Non sappiamo se la modifica/);
  act(() => navigateBack());
  await settle();
  const attemptsBefore = attempts();
  await press('Conferma con PASSWORD');
  await settle();
  expect([attempts(), policy.iban === before]).toEqual([attemptsBefore, false]);
  // The form loads the policy again, and can then be confirmed.
  bank.faults = [];
  await press('Conferma con PASSWORD');
  await settle();
  await confirmWithPassword(livia.password);
  await waitFor(() => expect(activePacks(livia)).toEqual(['DG04B']));
  expect(policy.iban).not.toBe(before);
});

test('an account can’t be chosen when the bank’s check of it fails', async () => {
  const livia = await logIn(bank, 'livia.corsi');
  await renderScreen('BankAccountModify', { numeroPratica: policyOf(livia).dossierNumber });
  fireEvent.press((await screen.findAllByRole('radio'))[0]!);
  bank.faults = [{ kind: 'error', path: 'readIban' }];
  await press('Avanti');
  await waitFor(() => expect(message()).toMatch(/^Il servizio è momentaneamente fuori uso/));
  expect(screen.queryByText('Riepilogo')).toBeNull();
});

test('when the answer to an account change is lost, the app says that the outcome isn’t known', async () => {
  const livia = await logIn(bank, 'livia.corsi');
  await renderScreen('BankAccountModify', { numeroPratica: policyOf(livia).dossierNumber });
  fireEvent.press((await screen.findAllByRole('radio'))[0]!);
  await press('Avanti');
  await screen.findByText('Riepilogo');
  bank.faults = [{ kind: 'lost', path: 'updateIban' }];
  await confirmWithPassword('Segreta1');
  expect(await screen.findByText(/^Non sappiamo se la modifica/)).toBeOnTheScreen();
});
