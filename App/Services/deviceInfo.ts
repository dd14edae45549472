import { collectDeviceData } from '../Device/deviceData';
import type { DeviceData } from '../Models/device';
import { isSdkError } from '../Models/sdk';
import { sha256Hex } from '../Utils/digest';
import { version } from '../Utils/settings';
import { writeLog } from './logging';
import { getDeviceID } from './token';

/** Collects anew at every call. Without an answer of the collector it is an empty record. */
export async function getCollectInfo(): Promise<DeviceData> {
  try {
    // Both editions name the main edition's version here.
    return { ...(await collectDeviceData()), AppVersion: version };
  } catch (error) {
    writeLog('INFO', 'RivedoSDKService: getCollectInfo error', error);
    return {};
  }
}

/** How the bank knows this phone. Both are there also when the token library fails. */
export async function getDeviceIdentity(): Promise<{ deviceId: string; hashedDeviceIdentifier: string }> {
  const answer = await getDeviceID();
  const deviceId = isSdkError(answer) ? '' : answer;
  return { deviceId, hashedDeviceIdentifier: sha256Hex(deviceId) };
}

/** For calls that the bank weighs with fresh data: they take the place of the headers that every call has. */
export async function getFreshDeviceHeaders(): Promise<Record<string, string>> {
  const [data, { deviceId, hashedDeviceIdentifier }] = await Promise.all([getCollectInfo(), getDeviceIdentity()]);
  return {
    'X-RivedoSdkData': JSON.stringify(data),
    // When the token's library fails, the identifier known since the start goes out.
    ...(deviceId && { 'X-Device-Identifier': hashedDeviceIdentifier }),
  };
}
