import { CodeForm } from '../../../Components/CodeForm';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerCreatePassword } from '../../../Components/Form/FormControllerCreatePassword';
import { FormPage } from '../../../Components/FormPage';
import { StepPage } from '../../../Components/StepPage';
import { cmsText, useCms } from '../../../Services/content';
import { goToLogin } from './goToLogin';
import { texts } from './texts';
import { PAGE, useNewPassword } from './useNewPassword';

/** Where the link from the e-mail leads: the customer chooses a password and confirms it with a code. */
export function NewPassword({ token }: { token: string }) {
  const [choice, end] = useCms('RecoveryPasswordWithTokenComponent');
  const title = cmsText(choice?.title, 'Inserisci la nuova password');
  const { step, password, submitPassword, submitCode, goBack } = useNewPassword(token, title);

  if (step.ask === 'nothing') {
    return (
      <ConfirmationPage
        title={cmsText(end?.title, 'Ora hai una nuova password!')}
        text={cmsText(end?.subtitle, 'Utilizzala per entrare in area clienti e\neffettuare le tue operazioni')}
        button={{ text: 'Entra', onPress: () => void goToLogin() }}
      />
    );
  }
  const isCodeDue = step.ask === 'code';
  return (
    <StepPage
      title={title}
      backText="Indietro"
      onBack={goBack}
      progress={[isCodeDue ? 2.5 : 1.5, 3]}
      quit={{ ...texts.quit, onConfirm: () => void goToLogin() }}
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
