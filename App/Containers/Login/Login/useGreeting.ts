import { useEffect, useEffectEvent } from 'react';
import { authenticate } from '../../../Device/biometrics';
import { showMessage } from '../../../Services/feedback';
import { writeLog } from '../../../Services/logging';
import { useSelector } from '../../../Store';
import { readPhone, readTokens } from './phone';
import type { Phone } from './phone';

interface Greeting {
  isDue: boolean;
  /** Who is about to enter for the first time: the phone's owner is not spoken to. */
  newcomer?: string;
  /** The phone remembers who logged in last. */
  onKnown: (username: string) => void;
  /** It is that customer: they have shown face or finger. */
  onRecognised: (phone: Phone) => void;
}

/** The app speaks first to a customer whom it knows. */
export function useGreeting({ isDue, newcomer, onKnown, onRecognised }: Greeting): void {
  const biometrics = useSelector((state) => state.user.biometrics);

  const greet = useEffectEvent(async (isWanted: () => boolean) => {
    const isUsable = await readTokens();
    const phone = await readPhone(newcomer);
    if (!isWanted()) return;
    if (!isUsable) {
      const mainMessage = "Chiudi e riapri l'app e dai i permessi richiesti";
      showMessage('error', mainMessage);
      return;
    }
    if (phone.username) onKnown(phone.username);
    if (!phone.isKnown || !phone.acceptsBiometrics || !biometrics) return;
    const isRecognised = await authenticate();
    if (!isRecognised) writeLog('DEBUG', 'Login: Biometrics dismissed');
    else if (isWanted()) onRecognised(phone);
  });

  useEffect(() => {
    if (!isDue) return;
    let isWanted = true;
    void greet(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [isDue, biometrics]);
}
