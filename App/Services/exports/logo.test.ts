import type { Settings } from '../../Utils/settings';

test.each<Settings['APP']>(['ZYNERA', 'TRIVEX'])('phones can read all of the logo of %s', (edition) => {
  jest.resetModules();
  jest.replaceProperty(jest.requireActual('../../Utils/settings').settings, 'APP', edition);
  const { logo } = jest.requireActual<typeof import('./logo')>('./logo');
  const png = Buffer.from(logo.replace('data:image/png;base64,', ''), 'base64');
  const chunks: string[] = [];
  for (let start = 8; start < png.length; start += 12 + png.readUInt32BE(start)) {
    chunks.push(png.toString('latin1', start + 4, start + 8));
  }
  expect(chunks).toEqual(['IHDR', 'PLTE', 'IDAT', 'IEND']);
});
