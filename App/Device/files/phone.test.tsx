import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { File } from 'expo-file-system';
import { readForUpload, save } from './phone';

jest.mock('expo-modules-core', () => jest.requireActual('../../../Tests/phone').asExpoCore());

const name = 'Busta paga di Niccolò.pdf';

test.each([name, name.normalize('NFD')])('%s is uploaded without blanks and accents in its name', async (given) => {
  const uri = 'file:///mock/cache/0f1e2d3c.pdf';
  new File(uri).write('%PDF');
  const file = await readForUpload({ uri, name: given });
  // Node's own `FormData` takes no files of a phone.
  const { body } = await convertFormDataAsync({ entries: () => [['file', file]] } as unknown as FormData);
  expect(new TextDecoder().decode(body)).toContain('; filename="Busta_paga_di_Niccolo.pdf"\r\n');
});

test('a document keeps its name, but its URI contains only characters that Android accepts', () => {
  const saved = save({ name: 'Nota [1] a|b^c.pdf', mimeType: 'application/pdf', base64: 'JVBERg==' });
  expect(saved.uri).toMatch(/^file:[\w%./-]+$/);
  expect(saved.name).toBe('Nota [1] a|b^c.pdf');
});
