import * as LocalAuthentication from 'expo-local-authentication';
import type { Biometrics } from '../../Models/device';

/**
 * Returns the sensor that the customer has set up, or null if there is none that is secure enough to confirm payments.
 */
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

/** Doesn't accept the phone's PIN instead of the sensor: other people may know the PIN. */
export async function askSensor(texts: { promptMessage: string; cancelLabel: string }): Promise<boolean> {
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
