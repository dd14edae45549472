import { collectDeviceData } from '../Device/deviceData';
import type { DeviceData } from '../Models/device';
import { isSdkError } from '../Models/sdk';
import { sha256Hex } from '../Utils/digest';
import { version } from '../Utils/settings';
import { writeLog } from './logging';
import { getDeviceID } from './token';

/** Collects fresh data about the phone at every call. Resolves with an empty record if that fails. */
export async function getCollectInfo(): Promise<DeviceData> {
  try {
    // The bank expects the main edition's version in the device data, also from the Trivex edition.
    return { ...(await collectDeviceData()), AppVersion: version };
  } catch (error) {
    writeLog('INFO', 'RivedoSDKService: getCollectInfo error', error);
    return {};
  }
}

/** The identifiers by which the bank knows this phone. If the token library fails, `deviceId` is empty. */
export async function getDeviceIdentity(): Promise<{ deviceId: string; hashedDeviceIdentifier: string }> {
  const answer = await getDeviceID();
  const deviceId = isSdkError(answer) ? '' : answer;
  return { deviceId, hashedDeviceIdentifier: sha256Hex(deviceId) };
}

/** Headers with newly collected device data, for services that need it. They replace the standard channel headers. */
export async function getFreshDeviceHeaders(): Promise<Record<string, string>> {
  const [data, { deviceId, hashedDeviceIdentifier }] = await Promise.all([getCollectInfo(), getDeviceIdentity()]);
  return {
    'X-RivedoSdkData': JSON.stringify(data),
    // If the token library fails, the standard header stays, with the identifier that was read when the app started.
    ...(deviceId && { 'X-Device-Identifier': hashedDeviceIdentifier }),
  };
}
