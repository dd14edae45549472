import { CodeForm } from '../../../Components/CodeForm';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { StepPage } from '../../../Components/StepPage';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { useTexts } from '../../../Services/content';
import { useInitErrorCMSService } from '../../../Services/errorTexts';
import { navigate } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { fromContent } from '../../../Utils/contentText';
import { CredentialsForm } from './CredentialsForm';
import { FiscalCodeForm } from './FiscalCodeForm';
import { useLoginScreen } from './useLoginScreen';

const texts = {
  title: fromContent(0, 'Accedi'),
  button: fromContent(0, 'Entra'),
};

const quit = {
  title: 'Abbandona il login',
  text: 'Sei sicuro di voler annullare il processo di login?',
  onConfirm: () => navigate('Prelogin'),
};

export function LoginScreen({ route }: ScreenProps<'Login'>) {
  useInitErrorCMSService();
  const t = useTexts('LoginComponent', texts);
  const { step, reason, form, noteUsernameFocus, submitCredentials, submitCode, submitFiscalCode, goBack } =
    useLoginScreen(route.params);

  if (step.ask === 'credentials') {
    return (
      <ZynSafeAreaColored>
        <ZynHeader bigTitle={t.title} rightElement1={<HomeHeaderButtons showOnlyHelpButton />} />
        <CredentialsForm
          form={form}
          reason={reason}
          buttonText={t.button}
          onUsernameFocus={noteUsernameFocus}
          onSubmit={submitCredentials}
        />
      </ZynSafeAreaColored>
    );
  }
  return (
    <StepPage
      title={step.ask === 'code' ? 'Conferma via SMS' : 'Conferma utenza'}
      backText="Entra"
      onBack={goBack}
      quit={quit}
    >
      {step.ask === 'code' ? (
        <CodeForm
          // If the bank refuses the phone, the login restarts and sends another code: start with an empty field.
          key={step.answer.correlationId}
          length={6}
          phoneNumber={step.answer.psd2Login.phoneNumber}
          onSubmit={(code) => submitCode(step, code)}
        />
      ) : (
        <FiscalCodeForm reason={reason} onSubmit={(fiscalCode) => submitFiscalCode(step, fiscalCode)} />
      )}
    </StepPage>
  );
}
