import { getInstallationId } from '../Device/installation';
import type { DeviceRecord } from '../Models/device';
import { editionVersion, isTrivexApp } from '../Utils/settings';
import { getCollectInfo, getDeviceIdentity } from './deviceInfo';

// Don't import this file anywhere but in rootServices.ts, which loads it after the first screen. The bundler ships
// shared files with the first area that opens, so rootServices.ts couldn't load this one before that.

const EDITION_CODE = 'trivexqz';

/** The bank must see both editions on one phone as two phones, so the Trivex edition changes the identifier's start. */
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
