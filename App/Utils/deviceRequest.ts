import type { DeviceData, DeviceRecord } from '../Models/device';

const ADDRESS = '127.0.0.1';

/** Identifies the phone in request bodies. Accepts the stored device record or newly collected data. */
export function getDeviceRequestData(device: DeviceRecord | DeviceData) {
  const { DeviceName = '', DeviceSystemVersion = '' } = (device.deviceInfo ?? device) as DeviceData;
  const userAgent = `[ZYNERAPP - ${DeviceName} versione ${DeviceSystemVersion}]`;
  return {
    client: { ipAddress: ADDRESS, userAgent, channel: 'APP' },
    deviceRequest: {
      beaconId: null,
      devicePrint: null,
      deviceTokenCookie: null,
      deviceTokenFSO: null,
      ipAddress: ADDRESS,
      userAgent,
      geoLocation: null,
      domElements: null,
      jsEvents: null,
      deviceIdentifier: { rivedoSdkData: JSON.stringify(device) },
    },
  };
}
