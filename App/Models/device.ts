export type Biometrics = 'Fingerprint' | 'Face ID';

/** Data about the phone, collected for the bank's risk analysis. */
export interface DeviceData {
  DeviceName?: string;
  DeviceModel?: string;
  DeviceSystemVersion?: string;
  [field: string]: unknown;
}

/** Everything about the phone that the app sends in headers, requests and logs. Replace the object, don't modify it. */
export interface DeviceRecord {
  appVersion?: string;
  /** `deviceInfo` as JSON text. */
  rivedoSdkData?: string;
  deviceInfo?: DeviceData;
  hashedDeviceIdentifier?: string;
  deviceId?: string;
  /** The identifier of the phone's channel for push messages. */
  idfv?: string;
  physicalDeviceIdentifier?: string;
}
