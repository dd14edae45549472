import type { DeviceData } from '../../Models/device';

/** Reports the browser as an Android phone, with the browser's name as its model. */
export async function collectDeviceData(): Promise<DeviceData> {
  const [, name = 'Browser', version = ''] = /(Firefox|Edg|Chrome|Version)\/(\d+)/.exec(navigator.userAgent) ?? [];
  return {
    DeviceName: 'Browser',
    DeviceModel: name === 'Version' ? 'Safari' : name,
    DeviceSystemName: 'Android',
    DeviceSystemVersion: version,
  };
}
