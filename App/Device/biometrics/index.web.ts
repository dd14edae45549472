import type { Biometrics } from '../../Models/device';
import { settings } from '../../Utils/settings';

export const detectSensor = async (): Promise<Biometrics | null> => (settings.browserBiometrics ? 'Fingerprint' : null);

export const authenticate = async (title?: string, cancelLabel?: string): Promise<boolean> =>
  (await import('./browserPrompt')).prompt(title, cancelLabel);
