import { openDocument } from '../Device/files';
import { store } from '../Store';
import { saveAndOpenFile, savePdf } from './files';

jest.mock('../Device/files', () => ({ openDocument: jest.fn(async () => true) }));

const open = jest.mocked(openDocument);
const pdf = btoa('%PDF-1.7');

test.each([
  ['Bonifico', 'Bonifico.pdf'],
  ['Estratto conto 03/2026', 'Estratto conto 03-2026.pdf'],
  ['../../databases/app', '-..-databases-app.pdf'],
  ['..\\C:\\x\u0000\u202e', '-C--x.pdf'],
  ['.nascosto', 'nascosto.pdf'],
  ['  ', 'Documento.pdf'],
  ['x'.repeat(500), `${'x'.repeat(80)}.pdf`],
])('the name %j gives the file %j', async (name, file) => {
  await savePdf(pdf, name);
  expect(open).toHaveBeenLastCalledWith({ name: file, mimeType: 'application/pdf', base64: pdf });
});

test.each([btoa('\x89PNG'), btoa('{"errors":[]}'), '', undefined])('%j is no PDF and is not saved', async (base64) => {
  open.mockClear();
  await expect(savePdf(base64, 'Bonifico')).rejects.toThrow('valid pdf');
  expect(open).not.toHaveBeenCalled();
});

test('the customer is told when no installed app can open the file', async () => {
  open.mockResolvedValueOnce(false);
  await saveAndOpenFile('UEs=', 'Esportazione lista', 'xlsx');
  expect(store.getState().feedback).toMatchObject({
    open: true,
    type: 'error',
    mainMessage: 'Nessuna applicazione installata può aprire questo tipo di file',
  });
});
