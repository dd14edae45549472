import { useEffect, useRef } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { ConfirmationSheet } from '../ConfirmationSheet';
import { useOneConfirmation } from '../ConfirmationSheet/useOneConfirmation';
import { FormControllerOTP } from '../Form/FormControllerOTP';
import { ZynDrawer } from '../ZynDrawer';

interface Code {
  confirmationCode: string;
}

interface ZynOtpConfirmationDrawerProps {
  visible: boolean;
  /** Called once a confirmation. The caller hides the drawer when its call has ended, whatever came of it. */
  onConfirm: (code: Code) => void;
  onClose?: () => void;
  /** The caller's call is running: nothing can be pressed or closed. */
  disabled?: boolean;
  /** The drawer is gone. */
  onHide?: () => void;
}

/** Confirms an operation with the code that the bank has sent by SMS. */
export function ZynOtpConfirmationDrawer(props: ZynOtpConfirmationDrawerProps) {
  const { visible, onConfirm, onClose, disabled = false, onHide } = props;
  const once = useOneConfirmation(visible, disabled);
  return (
    <ZynDrawer visible={visible} onClose={disabled ? undefined : onClose} onModalHide={onHide}>
      <CodeForm visible={visible} busy={disabled} onClose={onClose} onConfirm={(code) => once(() => onConfirm(code))} />
    </ZynDrawer>
  );
}

interface CodeFormProps {
  visible: boolean;
  busy: boolean;
  onClose?: () => void;
  onConfirm: (code: Code) => void;
}

function CodeForm({ visible, busy, onClose, onConfirm }: CodeFormProps) {
  const { control, handleSubmit, setFocus, setValue } = useForm<Code>({
    mode: 'onChange',
    defaultValues: { confirmationCode: '' },
  });
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  const isSent = useRef(false);
  // Who is still asked has typed a wrong one: the next takes its place.
  useEffect(() => {
    const isWrong = isSent.current && !busy && visible;
    isSent.current = busy;
    if (!isWrong) return;
    setValue('confirmationCode', '', { shouldValidate: true });
    // A browser's field lets go of the focus a moment after Enter.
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
      <FormControllerOTP control={control} name="confirmationCode" onSubmitEditing={submit} />
    </ConfirmationSheet>
  );
}
