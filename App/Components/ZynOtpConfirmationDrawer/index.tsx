import { useEffect, useRef } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOneConfirmation } from '../ConfirmationSheet/useOneConfirmation';
import { FormControllerOTP } from '../Form/FormControllerOTP';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

interface Code {
  confirmationCode: string;
}

interface ZynOtpConfirmationDrawerProps {
  visible: boolean;
  /**
   * Called once per confirmation, even after a double tap. If the drawer stays open after the caller's request, the
   * customer types another code.
   */
  onConfirm: (code: Code) => void;
  onClose?: () => void;
  /** Set while the caller's request is running: buttons don't work, and the drawer can't be closed. */
  disabled?: boolean;
  /** The bank sends no new code: the customer needs the one that they already have. */
  reusesCode?: boolean;
  /** Called after the drawer's closing animation. */
  onHide?: () => void;
}

/** Asks the customer for the code that the bank has sent by SMS, to confirm an operation. */
export function ZynOtpConfirmationDrawer(props: ZynOtpConfirmationDrawerProps) {
  const { visible, onConfirm, onClose, disabled = false, reusesCode = false, onHide } = props;
  const confirmOnce = useOneConfirmation(visible, disabled);
  return (
    <ZynDrawer visible={visible} onClose={disabled ? undefined : onClose} onModalHide={onHide}>
      <CodeForm
        visible={visible}
        busy={disabled}
        reusesCode={reusesCode}
        onClose={onClose}
        onConfirm={(code) => confirmOnce(() => onConfirm(code))}
      />
    </ZynDrawer>
  );
}

interface CodeFormProps {
  visible: boolean;
  busy: boolean;
  reusesCode: boolean;
  onClose?: () => void;
  onConfirm: (code: Code) => void;
}

function CodeForm({ visible, busy, reusesCode, onClose, onConfirm }: CodeFormProps) {
  const { control, handleSubmit, setFocus, setValue } = useForm<Code>({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  const isSent = useRef(false);
  // If the drawer is still open after the request, the customer has to type another code: clear the field.
  useEffect(() => {
    const isWrong = isSent.current && !busy && visible;
    isSent.current = busy;
    if (!isWrong) return;
    setValue('confirmationCode', '', { shouldValidate: true });
    // In browsers the field loses the focus just after Enter, so set the focus afterwards.
    const timer = setTimeout(() => setFocus('confirmationCode'));
    return () => clearTimeout(timer);
  }, [busy, visible, setFocus, setValue]);
  const { isValid } = useFormState({ control });
  const submit = () => void handleSubmit(onConfirm)();
  return (
    <ConfirmationSheet
      title="Conferma con OTP"
      buttonText="Conferma con OTP"
      ready={isValid}
      busy={busy}
      onClose={onClose}
      onConfirm={submit}
    >
      {reusesCode && <ZynText>Inserisci il codice che hai già ricevuto: non te ne mandiamo un altro.</ZynText>}
      <FormControllerOTP control={control} name="confirmationCode" onSubmitEditing={submit} />
    </ConfirmationSheet>
  );
}
