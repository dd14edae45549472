import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import type { Confirmation } from '../../Services/security';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOneConfirmation } from '../ConfirmationSheet/useOneConfirmation';
import { ZynDrawer } from '../ZynDrawer';
import { ZynInputText } from '../ZynInputText';
import { useBiometricPrompt } from './useBiometricPrompt';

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
  /** The bank sees the password: one that is out of date must not stand for a finger. */
  sendsPassword?: boolean;
}

/** Confirms an operation with finger or face where the phone can, otherwise with the password. */
export function ZynPasswordConfirmationDrawer(props: ZynPasswordConfirmationDrawerProps) {
  const { visible, onConfirm, onClose, disabled = false, onHide, sendsPassword } = props;
  const once = useOneConfirmation(visible, disabled);
  const confirm = (confirmation: Confirmation) => once(() => onConfirm(confirmation));
  const isTyped = useBiometricPrompt({ visible, disabled, sendsPassword, onConfirm: confirm });
  return (
    <ZynDrawer visible={visible && isTyped} onClose={disabled ? undefined : onClose} onModalHide={onHide}>
      <PasswordForm {...props} onConfirm={confirm} />
    </ZynDrawer>
  );
}

function PasswordForm(props: ZynPasswordConfirmationDrawerProps) {
  const { visible, onConfirm, onClose, disabled, helperMessage = 'Inserisci la tua password di accesso' } = props;
  const [password, setPassword] = useState('');
  const field = useRef<TextInput>(null);
  // Also when the password was wrong: the next one takes its place.
  useEffect(() => {
    if (disabled || !visible) return;
    // A browser's field lets go of the focus a moment after Enter, when a wrong password may be known already.
    const timer = setTimeout(() => field.current?.focus());
    return () => clearTimeout(timer);
  }, [disabled, visible]);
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
        ref={field}
        selectTextOnFocus
        secure
        passwordInput
        helpmsg={helperMessage}
        helpmsgAlwaysVisible
      />
    </ConfirmationSheet>
  );
}
