import { CodeForm } from '../../../Components/CodeForm';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerCreatePassword } from '../../../Components/Form/FormControllerCreatePassword';
import { FormPage } from '../../../Components/FormPage';
import { StepPage } from '../../../Components/StepPage';
import { useTexts } from '../../../Services/content';
import { goToLogin } from './goToLogin';
import { newPasswordTexts, texts } from './texts';
import { PAGE, useNewPassword } from './useNewPassword';

/** The link in the recovery e-mail opens this page. */
export function NewPassword({ token }: { token: string }) {
  const t = useTexts('RecoveryPasswordWithTokenComponent', newPasswordTexts);
  const { step, password, submitPassword, submitCode, goBack } = useNewPassword(token);

  if (step.ask === 'nothing') {
    return <ConfirmationPage {...t.end} button={{ text: 'Entra', onPress: goToLogin }} />;
  }
  const isCodeDue = step.ask === 'code';
  return (
    <StepPage
      title={t.title}
      backText="Indietro"
      onBack={goBack}
      progress={[isCodeDue ? 2.5 : 1.5, 3]}
      quit={{ ...texts.quit, onConfirm: goToLogin }}
      tracking={{ page: PAGE, step: isCodeDue ? 3 : 2 }}
    >
      {isCodeDue ? (
        <CodeForm length={6} phoneNumber={step.reset.phoneNumber} onSubmit={(code) => submitCode(step.reset, code)} />
      ) : (
        <FormPage defaultValues={{ password }} button="Conferma" onSubmit={(typed) => submitPassword(typed.password)}>
          {(control, submit) => (
            <FormControllerCreatePassword control={control} name="password" required onSubmitEditing={submit} />
          )}
        </FormPage>
      )}
    </StepPage>
  );
}
