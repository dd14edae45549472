import { getInstallationId } from '../Device/installation';
import type { DeviceRecord } from '../Models/device';
import { editionVersion, isTrivexApp } from '../Utils/settings';
import { getCollectInfo, getDeviceIdentity } from './deviceInfo';

// Loads after the first screen, so no other file may import it: what several areas share comes with the first of them
// that is opened, and the first screen would ask for it in vain.

const EDITION_CODE = 'trivexqz';

/** Both editions on one phone are two phones to the bank. */
const physicalIdentifier = (channel: string) =>
  isTrivexApp() ? EDITION_CODE + channel.slice(EDITION_CODE.length) : channel;

export async function readDeviceRecord(): Promise<DeviceRecord> {
  const [deviceInfo, identity, idfv] = await Promise.all([
    getCollectInfo(),
    getDeviceIdentity(),
    getInstallationId('push'),
  ]);
  return {
    appVersion: editionVersion,
    rivedoSdkData: JSON.stringify(deviceInfo),
    deviceInfo,
    ...identity,
    idfv,
    physicalDeviceIdentifier: physicalIdentifier(idfv),
  };
}
