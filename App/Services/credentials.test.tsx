import * as SecureStore from 'expo-secure-store';
import { secureGet, secureRemove, secureSet } from './credentials';
import { writeLog } from './logging';

jest.mock('./logging', () => ({ writeLog: jest.fn() }));

test('keeps a value until it is removed; an absent value changes nothing', async () => {
  expect(await secureGet('customerIdentifier')).toBe('');
  expect(await secureSet('customerIdentifier', '123')).toBe(true);
  expect(await secureSet('customerIdentifier', undefined)).toBe(false);
  expect(await secureGet('customerIdentifier')).toBe('123');
  expect(await secureRemove('customerIdentifier')).toBe(true);
  expect(await secureGet('customerIdentifier')).toBe('');
});

test('a keychain that fails counts as empty and is logged once, without failing the caller', async () => {
  const locked = new Error('locked');
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(locked);
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(locked);
  expect(await secureGet('password')).toBe('');
  expect(await secureSet('password', 'Segreta1')).toBe(false);
  expect(writeLog).toHaveBeenCalledTimes(1);
  expect(writeLog).toHaveBeenCalledWith('ERROR', expect.any(String), locked);
});
