import { getInstallationId } from '../Device/installation';
import type { DeviceRecord } from '../Models/device';
import { editionVersion, isTrivexApp } from '../Utils/settings';
import { getCollectInfo, getDeviceIdentity } from './deviceInfo';

// Only rootServices.ts may import this file, after the first screen has opened. The bundler ships code that several
// areas import with the first of these areas that opens, so rootServices.ts wouldn't find this file any more.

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
