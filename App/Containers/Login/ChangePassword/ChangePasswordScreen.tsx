import { useEffect } from 'react';
import { CodeSent } from '../../../Components/CodeForm/CodeSent';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerNewPassword } from '../../../Components/Form/FormControllerNewPassword';
import { FormControllerOTP } from '../../../Components/Form/FormControllerOTP';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { trackingPath, useChangePassword } from './useChangePassword';
import type { PasswordFlow } from './useChangePassword';

export function ChangePasswordScreen() {
  const flow = useChangePassword();
  const { t, isReady } = flow;
  if (flow.page === 'confirmation') {
    const { title, button } = t.confirmation;
    return <ConfirmationPage title={title} button={{ text: button, onPress: flow.finish }} />;
  }
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={flow.leave}
      trackingPath={trackingPath}
      steps={{
        oldPassword: {
          ...t.oldPassword,
          disabled: !isReady.oldPassword,
          onNext: flow.leaveOldPassword,
          body: (
            <FormControllerText
              control={flow.oldForm.control}
              name="oldPassword"
              label={t.oldPassword.label}
              secure
              passwordInput
              autoComplete="current-password"
              findProblem={(password) => (password ? undefined : t.oldPassword.missing)}
            />
          ),
        },
        newPassword: {
          ...t.newPassword,
          disabled: !isReady.newPassword,
          onNext: flow.leaveNewPassword,
          onBack: flow.clearPasswords,
          body: <FormControllerNewPassword control={flow.newForm.control} />,
        },
        code: {
          ...t.code,
          disabled: !isReady.code,
          onNext: flow.confirm,
          body: <Code flow={flow} />,
        },
      }}
    />
  );
}

function Code({ flow: { codeForm, phoneNumber } }: { flow: PasswordFlow }) {
  const { control, setFocus } = codeForm;
  // Phones offer to fill in the code from an SMS only while the code field has the focus.
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  return (
    <>
      <CodeSent phoneNumber={phoneNumber} />
      <FormControllerOTP control={control} name="confirmationCode" />
    </>
  );
}
