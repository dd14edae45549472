import { useEffect, useRef, useState } from 'react';
import { authenticate } from '../../Device/biometrics';
import { secureGet } from '../../Services/credentials';
import { useSelector } from '../../Store';

export interface Confirmation {
  /** Typed, or the one kept since the last login. */
  password: string;
  biometrics?: true;
}

/** Lets the customer confirm with finger or face. Who uses it says when the phone asks. */
export function useBiometricsConfirmation(onConfirm: (confirmation: Confirmation) => void, onDismiss?: () => void) {
  const biometrics = useSelector((state) => state.user.biometrics);
  const [cancelledBiometrics, setCancelledBiometrics] = useState(false);

  // The customer takes a while to answer: by then the screen may be another one, or gone.
  const question = useRef(0);
  const handlers = useRef({ onConfirm, onDismiss });
  useEffect(() => {
    handlers.current = { onConfirm, onDismiss };
  });
  const dropAnswer = () => {
    question.current += 1;
  };
  useEffect(() => dropAnswer, []);

  async function getBiometricsAuthentication() {
    const asked = ++question.current;
    const recognised = await authenticate('Conferma operazione');
    const password = recognised ? await secureGet('password') : '';
    if (asked !== question.current) return;
    setCancelledBiometrics(!recognised);
    if (recognised) handlers.current.onConfirm({ password, biometrics: true });
    else handlers.current.onDismiss?.();
  }

  return { biometrics, cancelledBiometrics, getBiometricsAuthentication, dropAnswer };
}
