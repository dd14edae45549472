import { useEffect, useEffectEvent } from 'react';
import { authenticate } from '../../../Device/biometrics';
import { showMessage } from '../../../Services/feedback';
import { writeLog } from '../../../Services/logging';
import { useSelector } from '../../../Store';
import { readPhone, readTokens } from './phone';
import type { Phone } from './phone';

interface Greeting {
  isDue: boolean;
  /**
   * The user name of a customer who has just signed up. Set, it prevents the biometric login of the phone's previous
   * customer.
   */
  newcomer?: string;
  /** Called with the user name that is saved on the phone. */
  onKnown: (username: string) => void;
  /** Called when the saved customer has passed face or fingerprint recognition. */
  onRecognised: (phone: Phone) => void;
}

/** Fills in the saved user name, then offers the biometric login if the customer has enabled it. */
export function useGreeting({ isDue, newcomer, onKnown, onRecognised }: Greeting): void {
  const biometrics = useSelector((state) => state.user.biometrics);

  const recogniseCustomer = useEffectEvent(async (isActive: () => boolean) => {
    const isUsable = await readTokens();
    const phone = await readPhone(newcomer);
    if (!isActive()) return;
    if (!isUsable) {
      const mainMessage = "Chiudi e riapri l'app e dai i permessi richiesti";
      showMessage('error', mainMessage);
      return;
    }
    if (phone.username) onKnown(phone.username);
    if (!phone.isKnown || !phone.acceptsBiometrics || !biometrics) return;
    const isRecognised = await authenticate();
    if (!isRecognised) writeLog('DEBUG', 'Login: Biometrics dismissed');
    else if (isActive()) onRecognised(phone);
  });

  useEffect(() => {
    if (!isDue) return;
    let isActive = true;
    void recogniseCustomer(() => isActive);
    return () => {
      isActive = false;
    };
  }, [isDue, biometrics]);
}
