import * as Device from 'expo-device';
import type { DeviceData } from '../../Models/device';

export const collectDeviceData = async (): Promise<DeviceData> => ({
  DeviceName: Device.deviceName ?? undefined,
  DeviceModel: Device.modelName ?? undefined,
  DeviceManufacturer: Device.manufacturer ?? undefined,
  DeviceSystemName: Device.osName ?? undefined,
  DeviceSystemVersion: Device.osVersion ?? undefined,
  DeviceIsEmulator: !Device.isDevice,
  DeviceIsRooted: await Device.isRootedExperimentalAsync().catch(() => undefined),
});
