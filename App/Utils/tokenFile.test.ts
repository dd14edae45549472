import { readTokenFile, writeTokenFile } from './tokenFile';

const token = { serialNumber: '000412345678', seed: 'a1b2c3d4e5f60718293a4b5c6d7e8f90' };
const file = writeTokenFile({ ...token, code: '12345678', deviceId: 'phone-1' });

test('a token file opens only on the right phone and with the right code', () => {
  expect(readTokenFile(file, '12345678', 'phone-1')).toEqual(token);
  expect(readTokenFile(file, '12345679', 'phone-1')).toBe('locked');
  expect(readTokenFile(file, '12345678', 'phone-2')).toBe('locked');
  expect(file).not.toContain(token.seed);
});

test('a manipulated or malformed token file is rejected', () => {
  expect(readTokenFile(file.replace('000412345678', '000412345679'), '12345678', 'phone-1')).toBe('locked');
  expect(readTokenFile('<html>502 Bad Gateway</html>', '12345678', 'phone-1')).toBe('malformed');
});
