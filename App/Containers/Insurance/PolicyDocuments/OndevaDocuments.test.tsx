import { screen, waitFor } from '@testing-library/react-native';
import type { Fault } from '../../../../Sandbox/bank';
import { logIn, startBank } from '../../../../Tests/bank';
import { press, renderScreen } from '../../../../Tests/render';
import * as files from '../../../Device/files';
import { store } from '../../../Store';

const bank = startBank();
let opened: jest.SpyInstance;

beforeEach(async () => {
  opened = jest.spyOn(files, 'openDocument').mockResolvedValue(true);
  const { policies } = await logIn(bank, 'livia.corsi');
  policies[0]!.documents.push({ type: 'XYZ', at: bank.now() });
  await renderScreen('OndevaDocuments', { dossierNumber: policies[0]!.dossierNumber });
});

test.each([
  ['Documento', 'Documento.pdf'],
  ['Certificato di Polizza', 'Certificato di Polizza.pdf'],
  ['Set informativo', 'FI0001.pdf'],
  ['Copia Contratto', 'Contratto di polizza.pdf'],
])('"%s" opens', async (title, name) => {
  await press(`Scarica: ${title}`);
  await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.objectContaining({ name })));
});

test.each<[string, Fault]>([
  ['Certificato di Polizza', { kind: 'error', status: 200, body: 'page', path: 'documentManagement' }],
  ['Copia Contratto', { kind: 'error', path: 'printData' }],
])('"%s" doesn’t open when the bank sends something other than the document', async (title, fault) => {
  await screen.findByText(title);
  bank.faults = [fault];
  await press(`Scarica: ${title}`);
  await waitFor(() =>
    expect(store.getState().feedback.mainMessage).toBe('Non è stato possibile procedere con l’operazione richiesta'),
  );
  expect(opened).not.toHaveBeenCalled();
});
