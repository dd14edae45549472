import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Fault } from '../../../../Sandbox/bank';
import type { Customer } from '../../../../Sandbox/customer';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as files from '../../../Device/files';
import { store } from '../../../Store';
import type { StatementRoute } from '../routes';
import { texts } from './texts';

const bank = startBank();
const opened: { name: string; about?: string }[] = [];

beforeEach(() => {
  opened.length = 0;
  jest.spyOn(files, 'openDocument').mockImplementation(async ({ name, base64 }) => {
    opened.push({ name, about: /Numero pratica (\d+)/.exec(atob(base64))?.[1] });
    return true;
  });
});

async function open(username: string, route: StatementRoute, find: (customer: Customer) => unknown) {
  const { dossierNumber } = find(await logIn(bank, username)) as { dossierNumber: string };
  await renderScreen(route, { numeroPratica: dossierNumber });
  return dossierNumber;
}

/** Downloads the latest document and returns its name. */
async function download(): Promise<string> {
  const [button] = await screen.findAllByRole('button', { name: /^Scarica: / });
  fireEvent.press(button!);
  return button!.props.accessibilityLabel.replace('Scarica: ', '');
}

const card = ({ lines }: Customer) => lines[0];
const line = (kind: string) => (customer: Customer) =>
  customer.lines.find(({ general }) => general.cardDescription?.startsWith(kind));
const loan = (kind: string) => (customer: Customer) => customer.loans.find((one) => one.kind === kind);

test.each<[StatementRoute, string, (customer: Customer) => unknown, string]>([
  ['BankAccountStatementAndDocument', 'giulia.conti', ({ accounts }) => accounts[0], 'Conto corrente'],
  ['DepositAccountStatementAndDocument', 'giulia.conti', ({ accounts }) => accounts[1], 'Conto Deposito'],
  ['CreditCardStatementAndDocument', 'mario.rossi', card, 'Carta di Credito'],
  ['CreditLineStatementAndDocument', 'sara.galli', line('LINEA'), 'Linea di Credito'],
  ['RotativeCreditStatementAndDocument', 'sara.galli', line('CREDITO'), 'Credito Rotativo'],
  ['PrivativeCreditLineStatementAndDocument', 'sara.galli', line('CARTA'), 'Linea di Credito Privativa'],
  ['TrivexStatementAndDocument', 'anna.neri', card, 'Trivex'],
  ['LoanStatementAndDocument', 'sara.galli', loan('personal'), 'Prestito personale'],
  ['FifthOfSalaryStatementAndDocument', 'sara.galli', loan('salary'), 'Cessione del Quinto'],
])('%s opens the product’s own documents', async (route, username, find, title) => {
  const dossierNumber = await open(username, route, find);
  const name = await download();
  expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen();
  // Some document names contain a date with slashes, which a file name can't have.
  await waitFor(() => expect(opened).toEqual([{ name: `${name.replace('/', '-')}.pdf`, about: dossierNumber }]));
});

const listCalls = () =>
  bank.counts['/digitalbank/documentPreparation/rest/documentPreparation/V1/customerComunications'];

test.each([
  ['an active credit line', 'OK', 2],
  ['a settled credit line', 'SOL', 1],
])('documents of an account with %s', async (_, position, calls) => {
  bank.find('silvia.monti')!.lines[1]!.position = position;
  await open('silvia.monti', 'BankAccountStatementAndDocument', ({ accounts }) => accounts[0]);
  await screen.findByText('Conto corrente');
  await waitFor(() => expect(listCalls()).toBe(calls));
  expect(screen.queryAllByText(texts.tolvena)).toHaveLength(calls - 1);
});

test('documents that the app can’t open are marked as unavailable', async () => {
  await open('giulia.conti', 'BankAccountStatementAndDocument', ({ accounts }) => accounts[0]);
  const buttons = await screen.findAllByRole('button', { name: /^Scarica: / });
  const unavailable = screen.getAllByText('Documento non disponibile');
  expect(buttons.length + unavailable.length).toBe(screen.getAllByText(/^\d\d\/\d\d\/\d{4}$/).length);
});

test('a list that failed to load can be loaded again', async () => {
  bank.faults = [{ kind: 'error', path: 'ListaEstrattoConto', times: 1 }];
  await open('mario.rossi', 'CreditCardStatementAndDocument', card);
  await press('Riprova');
  await screen.findAllByRole('button', { name: /^Scarica: / });
});

test.each<[string, Partial<Fault>]>([
  ['a web page instead of the document', { path: 'papyrus', status: 200, body: 'page' }],
  ['an empty answer', { path: 'papyrus', status: 200, body: 'nothing' }],
  ['no address for the document', { path: 'RecuperaDettaglio' }],
])('an error appears if the bank sends %s', async (_, fault) => {
  await open('mario.rossi', 'CreditCardStatementAndDocument', card);
  await screen.findAllByRole('button', { name: /^Scarica: / });
  bank.faults = [{ kind: 'error', ...fault }];
  await download();
  await waitFor(() =>
    expect(store.getState().feedback.mainMessage).toBe('Si è verificato un problema nel salvare il documento'),
  );
  expect(opened).toEqual([]);
});
