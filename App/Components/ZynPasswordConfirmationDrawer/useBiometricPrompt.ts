import { useEffect, useEffectEvent, useState } from 'react';
import { confirmByBiometrics } from '../../Services/security';
import type { Confirmation } from '../../Services/security';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

interface Opening {
  visible: boolean;
  /** Nothing can be confirmed now. */
  disabled: boolean;
  /** The bank sees the password. That of the partner bank's customers it always does. */
  sendsPassword?: boolean;
  onConfirm: (confirmation: Confirmation) => void;
}

/**
 * Has the phone ask for finger or face, once an opening, and says whether the customer types the password instead. What
 * they answer after the drawer has closed no longer counts.
 */
export function useBiometricPrompt({ visible, disabled, onConfirm, ...opening }: Opening): boolean {
  const hasSensor = useSelector((state) => !!state.user.biometrics);
  const isPartners = useSelector((state) => !!userSelectors.getBDNdgKRT(state));
  const sendsPassword = opening.sendsPassword || isPartners;
  const [isAsked, setIsAsked] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const isDue = visible && (isAsked || (hasSensor && !disabled));
  if (isDue !== isAsked) {
    setIsAsked(isDue);
    setIsRefused(false);
  }

  const ask = useEffectEvent(() => confirmByBiometrics({ sendsPassword }));
  const confirm = useEffectEvent(onConfirm);
  useEffect(() => {
    if (!isAsked) return;
    let isWanted = true;
    void ask().then((confirmation) => {
      if (!isWanted) return;
      if (confirmation) confirm(confirmation);
      else setIsRefused(true);
    });
    return () => {
      isWanted = false;
    };
  }, [isAsked]);
  return !hasSensor || isRefused;
}
