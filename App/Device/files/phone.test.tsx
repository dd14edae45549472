import { readForUpload } from './phone';

test('an uploaded document keeps its original file name', async () => {
  const file = await readForUpload({ uri: 'file:///cache/DocumentPicker/0f1e2d3c.pdf', name: 'CU 2026.pdf' });
  expect('name' in file && file.name).toBe('CU 2026.pdf');
});
