import * as SecureStore from 'expo-secure-store';
import { isSignature } from '../Utils/softToken';
import { writeTokenFile } from '../Utils/tokenFile';
import {
  clearAll,
  deleteToken,
  generateSignature,
  getDeviceID,
  getTokenSNListWithNickName,
  importTokenFromXML,
  renameToken,
  tokenOf,
} from './token';

const code = '12345678';
const seed = 'c0ffee';

async function fileFor(serialNumber: string) {
  const deviceId = await getDeviceID();
  if (typeof deviceId !== 'string') throw deviceId;
  return writeTokenFile({ serialNumber, seed, code, deviceId });
}

beforeEach(clearAll);

test('a token can be imported, renamed, used for signing and deleted', async () => {
  expect(await getTokenSNListWithNickName()).toMatchObject({ code: 'SECURIDLIB_ERR_NO_TOKEN' });
  expect(await importTokenFromXML(await fileFor('1001'), code)).toBe('1001');
  await renameToken('Casa@12345', '1001');
  expect(await getTokenSNListWithNickName()).toEqual([{ serialNumber: '1001', nickname: 'Casa@12345' }]);
  const { signature } = (await generateSignature('1001', '{"a":"1234"}')) as { signature: string };
  expect(isSignature(seed, '{"a":"1234"}', signature)).toBe(true);
  expect(isSignature(seed, '{"a":"1235"}', signature)).toBe(false);
  await deleteToken('1001');
  expect(await generateSignature('1001', '{"a":"1234"}')).toMatchObject({ code: 'SECURIDLIB_ERR_PARAMETER_SN' });
});

test('a failed import returns the reason and leaves the tokens unchanged', async () => {
  const file = await fileFor('1001');
  expect(await importTokenFromXML(file, '87654321')).toMatchObject({ code: 'SECURIDLIB_ERR_FILE_PASSWORD' });
  expect(await importTokenFromXML('<html>', code)).toMatchObject({ code: 'SECURIDLIB_ERR_FILE_PARSE' });
  await importTokenFromXML(file, code);
  expect(await importTokenFromXML(file, code)).toMatchObject({ code: 'SECURIDLIB_ERR_DUPLICATE_TOKEN' });
  expect(await getTokenSNListWithNickName()).toHaveLength(1);
});

test('tokens deleted at the same moment are all gone', async () => {
  for (const serialNumber of ['1', '2', '3']) await importTokenFromXML(await fileFor(serialNumber), code);
  await Promise.all([deleteToken('1'), deleteToken('3')]);
  expect(await getTokenSNListWithNickName()).toEqual([{ serialNumber: '2', nickname: '' }]);
});

test('an unreadable store and a failing store return different errors, and a reset repairs the store', async () => {
  const file = await fileFor('1001');
  await importTokenFromXML(file, code);
  jest.spyOn(SecureStore, 'getItemAsync').mockResolvedValueOnce('of another phone');
  expect(await getTokenSNListWithNickName()).toMatchObject({ code: 'SECURIDLIB_ERR_COPY_PROTECTION' });
  jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValueOnce(new Error('no access'));
  expect(await clearAll()).toMatchObject({ code: 'SECURIDLIB_ERR_FAILURE' });
  await clearAll();
  expect(await importTokenFromXML(file, code)).toBe('1001');
});

test('a customer signs only with their own token, not with that of a customer whose number contains theirs', () => {
  const customer = { customerIdentifier: '123', agreement: '45' };
  const ownToken = { serialNumber: '2', nickname: 'io@casa@12345' };
  expect(tokenOf([{ serialNumber: '1', nickname: 'Casa@912345' }, ownToken], customer)).toBe(ownToken);
  expect(tokenOf([{ serialNumber: '3', nickname: '' }], customer)).toBeUndefined();
});
