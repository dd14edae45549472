import { useEffect } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { CodeSent } from '../../../Components/CodeForm/CodeSent';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerNewPassword } from '../../../Components/Form/FormControllerNewPassword';
import { FormControllerOTP } from '../../../Components/Form/FormControllerOTP';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { OldStepFlow } from '../../../Components/StepFlow';
import { texts } from './texts';
import { trackingPath, useChangePassword } from './useChangePassword';

export function ChangePasswordScreen() {
  const change = useChangePassword();
  const { titles, page, phoneNumber, oldForm, newForm, codeForm, isReady, onPageNext, onPageBack, onCancel } = change;
  if (page === 'confirmation') {
    return (
      <ConfirmationPage
        title={titles.confirmation}
        button={{ text: texts.confirmation.button, onPress: onPageNext.confirmation }}
      />
    );
  }
  return (
    <OldStepFlow
      rightElement
      cancel={onCancel}
      context={texts}
      trackingPath={trackingPath}
      items={[
        {
          title: titles.step1,
          back: texts.step1.back,
          next: texts.step1.next,
          disableCTA: !isReady.step1,
          actionNext: onPageNext.step1,
          actionBack: onPageBack.step1,
        },
        {
          title: titles.step2,
          back: texts.step2.back,
          next: texts.step2.next,
          disableCTA: !isReady.step2,
          actionNext: onPageNext.step2,
          actionBack: onPageBack.step2,
        },
        {
          title: titles.step3,
          back: texts.step3.back,
          next: texts.step3.next,
          disableCTA: !isReady.step3,
          actionNext: onPageNext.step3,
        },
      ]}
    >
      <FormControllerText
        control={oldForm.control}
        name="oldPassword"
        label={texts.step1.label}
        secure
        passwordInput
        autoComplete="current-password"
        findProblem={(password) => (password ? undefined : texts.step1.missing)}
      />
      <FormControllerNewPassword control={newForm.control} />
      <Code form={codeForm} phoneNumber={phoneNumber} />
    </OldStepFlow>
  );
}

function Code({
  form,
  phoneNumber,
}: {
  form: UseFormReturn<{ confirmationCode: string }>;
  phoneNumber?: string | null;
}) {
  const { control, setFocus } = form;
  // The phone offers the code from the SMS to a field that has the focus.
  useEffect(() => setFocus('confirmationCode'), [setFocus]);
  return (
    <>
      <CodeSent phoneNumber={phoneNumber} />
      <FormControllerOTP control={control} name="confirmationCode" />
    </>
  );
}
