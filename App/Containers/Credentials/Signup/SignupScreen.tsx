import { CodeForm } from '../../../Components/CodeForm';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerCreatePassword } from '../../../Components/Form/FormControllerCreatePassword';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { FormControllerUsername } from '../../../Components/Form/FormControllerUsername';
import { FormPage } from '../../../Components/FormPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { StepPage } from '../../../Components/StepPage';
import { cmsText } from '../../../Services/content';
import { ClientCodeField } from './ClientCodeField';
import { ModeChoice } from './ModeChoice';
import { PreregistrationCodeField } from './PreregistrationCodeField';
import { texts } from './texts';
import { useHeader } from './useHeader';
import { useSignupScreen } from './useSignupScreen';

export function SignupScreen() {
  const signup = useSignupScreen();
  const { step, mode, typed, page, hasCredentials } = signup;
  const { title, backText, progress, end } = useHeader(step.ask, mode);

  if (step.ask === 'nothing') {
    return (
      <ConfirmationPage
        title={cmsText(end?.title, texts.completed.title)}
        text={cmsText(end?.subtitle, texts.completed.text)}
        button={{ text: texts.completed.button, onPress: signup.goToLogin }}
      />
    );
  }
  const next = hasCredentials ? texts.goToLogin : texts.next;
  return (
    <StepPage
      title={title}
      backText={backText}
      onBack={signup.goBack}
      progress={[progress, 4]}
      quit={{ ...texts.quit, onConfirm: signup.leave }}
      tracking={{ page, step: Math.floor(progress) }}
    >
      {step.ask === 'mode' && <ModeChoice selected={mode} onSelect={signup.chooseMode} onSubmit={signup.submitMode} />}
      {step.ask === 'number' &&
        (mode === 'client' ? (
          <FormPage defaultValues={{ clientCode: typed.clientCode }} button={next} onSubmit={signup.submitNumber}>
            {(control, submit) => <ClientCodeField control={control} onSubmitEditing={submit} />}
          </FormPage>
        ) : (
          <FormPage
            defaultValues={{ preregistrationCode: typed.preregistrationCode }}
            button={next}
            onSubmit={signup.submitNumber}
          >
            {(control) => <PreregistrationCodeField control={control} page={page} />}
          </FormPage>
        ))}
      {step.ask === 'fiscalCode' && (
        <FormPage
          defaultValues={{ fiscalCode: typed.fiscalCode }}
          button={next}
          onSubmit={({ fiscalCode }) => signup.submitFiscalCode(fiscalCode)}
        >
          {(control, submit) => (
            <FormControllerFiscalCode control={control} name="fiscalCode" required onSubmitEditing={submit} />
          )}
        </FormPage>
      )}
      {step.ask === 'code' && <CodeForm length={6} onSubmit={(code) => signup.submitCode(step.otpId, code)} />}
      {step.ask === 'username' && (
        <FormPage
          defaultValues={{ username: typed.username }}
          button={texts.confirm}
          onSubmit={({ username }) => signup.submitUsername(step.person, username)}
        >
          {(control, submit) => (
            <FormControllerUsername control={control} name="username" required onSubmitEditing={submit} />
          )}
        </FormPage>
      )}
      {step.ask === 'password' && (
        <FormPage
          defaultValues={{ password: '' }}
          button={texts.confirm}
          onSubmit={({ password }) => signup.submitPassword(step.person, password)}
        >
          {(control, submit) => (
            <FormControllerCreatePassword control={control} name="password" required onSubmitEditing={submit} />
          )}
        </FormPage>
      )}
      <MessageDrawer
        visible={signup.isLockedOut}
        swipeable={false}
        title={texts.lockedOut.title}
        texts={[texts.lockedOut.text]}
        button={texts.lockedOut.button}
        onClose={signup.goToLogin}
      />
    </StepPage>
  );
}
