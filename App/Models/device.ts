export type Biometrics = 'Fingerprint' | 'Face ID';

/** What the collector for risk analysis finds out about the phone. */
export interface DeviceData {
  DeviceName?: string;
  DeviceModel?: string;
  DeviceSystemVersion?: string;
  [field: string]: unknown;
}

/** Everything about the phone that headers, request bodies and logs say. Replaced as a whole, never edited. */
export interface DeviceRecord {
  appVersion?: string;
  /** The collected data as JSON text. */
  rivedoSdkData?: string;
  deviceInfo?: DeviceData;
  hashedDeviceIdentifier?: string;
  deviceId?: string;
  /** The push channel. */
  idfv?: string;
  physicalDeviceIdentifier?: string;
}
