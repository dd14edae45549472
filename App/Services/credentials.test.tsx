import * as SecureStore from 'expo-secure-store';
import * as legacy from '../Device/legacyCredentials';
import { secureGet, secureRemove, secureSet } from './credentials';
import { writeLog } from './logging';

jest.mock('./logging', () => ({ writeLog: jest.fn() }));

test('a value is kept until it is removed, and saving `undefined` changes nothing', async () => {
  expect(await secureGet('customerIdentifier')).toBe('');
  expect(await secureSet('customerIdentifier', '123')).toBe(true);
  expect(await secureSet('customerIdentifier', undefined)).toBe(false);
  expect(await secureGet('customerIdentifier')).toBe('123');
  expect(await secureRemove('customerIdentifier')).toBe(true);
  expect(await secureGet('customerIdentifier')).toBe('');
});

test('credentials from an earlier app version are moved once, and only deleted there after they were stored', async () => {
  let left: { username: string; password: string } | undefined = { username: 'anna', password: 'Vecchia1' };
  jest.spyOn(legacy, 'readLegacyCredentials').mockImplementation(async () => left);
  jest.spyOn(legacy, 'removeLegacyCredentials').mockImplementation(async () => (left = undefined));
  await secureSet('username', 'mario');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(new Error('locked'));
  expect(await secureGet('clientKey')).toBe('');
  expect(await secureGet('password')).toBe('');
  expect(left).toBeDefined();
  expect(await secureGet('password')).toBe('Vecchia1');
  expect(await secureGet('username')).toBe('anna');
  expect(left).toBeUndefined();
});

test('an unreadable keychain counts as empty and is logged, and a failed write does not reject', async () => {
  const locked = new Error('locked');
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(locked);
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(locked);
  expect(await secureGet('password')).toBe('');
  expect(await secureSet('password', 'Segreta1')).toBe(false);
  expect(writeLog).toHaveBeenCalledTimes(1);
  expect(writeLog).toHaveBeenCalledWith('ERROR', expect.any(String), locked);
});
