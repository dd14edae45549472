import { useEffect, useEffectEvent, useState } from 'react';
import { confirmByBiometrics } from '../../Services/security';
import type { Confirmation } from '../../Services/security';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

interface Opening {
  visible: boolean;
  /** What the customer confirms. */
  title?: string;
  /** Set while a request is running: no biometric prompt starts then. */
  disabled: boolean;
  /** Set if the request contains the password. For customers of the partner bank it always does. */
  sendsPassword?: boolean;
  onConfirm: (confirmation: Confirmation) => void;
}

/**
 * Shows the phone's biometric prompt once each time the drawer opens. Returns true if the customer has to type the
 * password instead. Ignores an answer that comes after the drawer has closed.
 */
export function useBiometricPrompt({ visible, title, disabled, onConfirm, ...opening }: Opening): boolean {
  const hasSensor = useSelector((state) => !!state.user.biometrics);
  const isPartners = useSelector((state) => !!userSelectors.getBDNdgKRT(state));
  const sendsPassword = opening.sendsPassword || isPartners;
  const [isPrompted, setIsPrompted] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const shouldPrompt = visible && (isPrompted || (hasSensor && !disabled));
  if (shouldPrompt !== isPrompted) {
    setIsPrompted(shouldPrompt);
    setIsRefused(false);
  }

  const promptCustomer = useEffectEvent(() => confirmByBiometrics({ title, sendsPassword }));
  const confirm = useEffectEvent(onConfirm);
  useEffect(() => {
    if (!isPrompted) return;
    let isStillOpen = true;
    void promptCustomer().then((confirmation) => {
      if (!isStillOpen) return;
      if (confirmation) confirm(confirmation);
      else setIsRefused(true);
    });
    return () => {
      isStillOpen = false;
    };
  }, [isPrompted]);
  return !hasSensor || isRefused;
}
