import * as LocalAuthentication from 'expo-local-authentication';
import type { Biometrics } from '../../Models/device';

/** The sensor that the customer has set up, if it is good enough for a payment. */
export async function detectSensor(): Promise<Biometrics | null> {
  try {
    const level = await LocalAuthentication.getEnrolledLevelAsync();
    if (level !== LocalAuthentication.SecurityLevel.BIOMETRIC_STRONG) return null;
    const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
    return types.includes(LocalAuthentication.AuthenticationType.FINGERPRINT) ? 'Fingerprint' : 'Face ID';
  } catch {
    return null;
  }
}

/** Only the sensor counts: whoever knows the phone's PIN is not yet the customer. */
export async function askSensor(texts: { promptMessage: string; cancelLabel?: string }): Promise<boolean> {
  try {
    const { success } = await LocalAuthentication.authenticateAsync({
      ...texts,
      biometricsSecurityLevel: 'strong',
      disableDeviceFallback: true,
      fallbackLabel: '',
    });
    return success;
  } catch {
    return false;
  }
}
