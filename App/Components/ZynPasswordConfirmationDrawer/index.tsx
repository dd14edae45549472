import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOneConfirmation } from '../ConfirmationSheet/useOneConfirmation';
import { ZynDrawer } from '../ZynDrawer';
import { ZynInputText } from '../ZynInputText';
import { useBiometricsConfirmation } from './useBiometricsConfirmation';
import type { Confirmation } from './useBiometricsConfirmation';

export { useBiometricsConfirmation };
export type { Confirmation };

interface ZynPasswordConfirmationDrawerProps {
  visible: boolean;
  /** Called once a confirmation. The caller hides the drawer when its call has ended, whatever came of it. */
  onConfirm: (confirmation: Confirmation) => void;
  onClose?: () => void;
  /** The caller's call is running: nothing can be pressed or closed. */
  disabled?: boolean;
  /** The sheet is gone. A confirmation with finger or face shows none, and never comes here. */
  onHide?: () => void;
  helperMessage?: string;
}

/** Confirms an operation with finger or face where the phone can, otherwise with the password. */
export function ZynPasswordConfirmationDrawer(props: ZynPasswordConfirmationDrawerProps) {
  const { visible, onConfirm, onClose, disabled = false, onHide } = props;
  const once = useOneConfirmation(visible, disabled);
  const confirm = (confirmation: Confirmation) => once(() => onConfirm(confirmation));
  const { biometrics, cancelledBiometrics } = usePromptOnOpening(visible, disabled, confirm);
  return (
    <ZynDrawer
      visible={visible && (!biometrics || cancelledBiometrics)}
      onClose={disabled ? undefined : onClose}
      onModalHide={onHide}
    >
      <PasswordForm {...props} onConfirm={confirm} />
    </ZynDrawer>
  );
}

/** The phone asks once an opening. What the customer answers after the drawer has closed no longer counts. */
function usePromptOnOpening(visible: boolean, disabled: boolean, onConfirm: (confirmation: Confirmation) => void) {
  const confirmation = useBiometricsConfirmation(onConfirm);
  const { biometrics } = confirmation;
  const asked = useRef(false);
  const follow = useEffectEvent(() => {
    if (!visible) {
      asked.current = false;
      confirmation.dropAnswer();
    } else if (biometrics && !disabled && !asked.current) {
      asked.current = true;
      void confirmation.getBiometricsAuthentication();
    }
  });
  useEffect(() => follow(), [visible, biometrics, disabled]);
  return confirmation;
}

function PasswordForm(props: ZynPasswordConfirmationDrawerProps) {
  const { onConfirm, onClose, disabled, helperMessage = 'Inserisci la tua password di accesso' } = props;
  const [password, setPassword] = useState('');
  const submit = () => {
    if (password) onConfirm({ password });
  };
  return (
    <ConfirmationSheet
      title="Conferma operazione"
      buttonText="Conferma"
      ready={password !== ''}
      busy={disabled}
      onClose={onClose}
      onConfirm={submit}
    >
      <ZynInputText
        label="Password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        secure
        passwordInput
        helpmsg={helperMessage}
        helpmsgAlwaysVisible
      />
    </ConfirmationSheet>
  );
}
