import type { DeviceData } from '../../Models/device';

/** The browser build counts as an Android phone, whose model is the browser. */
export async function collectDeviceData(): Promise<DeviceData> {
  const [, name = 'Browser', version = ''] = /(Firefox|Edg|Chrome|Version)\/(\d+)/.exec(navigator.userAgent) ?? [];
  return {
    DeviceName: 'Browser',
    DeviceModel: name === 'Version' ? 'Safari' : name,
    DeviceSystemName: 'Android',
    DeviceSystemVersion: version,
  };
}
