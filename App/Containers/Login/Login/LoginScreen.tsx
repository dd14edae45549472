import { useState } from 'react';
import { CodeForm } from '../../../Components/CodeForm';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { cmsText, useCms } from '../../../Services/content';
import { useInitErrorCMSService } from '../../../Services/errorTexts';
import { navigate } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { CredentialsForm } from './CredentialsForm';
import { FiscalCodeForm } from './FiscalCodeForm';
import { useLoginScreen } from './useLoginScreen';

export function LoginScreen({ route }: ScreenProps<'Login'>) {
  useInitErrorCMSService();
  const title = useCms('LoginComponent')[0]?.title;
  const { step, form, submitCredentials, submitCode, submitFiscalCode, goBack } = useLoginScreen(route.params);
  const [isLeaving, setIsLeaving] = useState(false);

  if (step.ask === 'credentials') {
    return (
      <ZynSafeAreaColored>
        <ZynHeader bigTitle={cmsText(title, 'Accedi')} rightElement1={<HomeHeaderButtons showOnlyHelpButton />} />
        <CredentialsForm form={form} buttonText={cmsText(title, 'Entra')} onSubmit={submitCredentials} />
      </ZynSafeAreaColored>
    );
  }
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={step.ask === 'code' ? 'Conferma via SMS' : 'Conferma utenza'}
        backButtonText="Entra"
        onPressBackButton={goBack}
        rightElement1={<TextLink light text="Annulla" onPress={() => setIsLeaving(true)} />}
      />
      {step.ask === 'code' ? (
        <CodeForm length={6} onSubmit={(code) => submitCode(step, code)} />
      ) : (
        <FiscalCodeForm onSubmit={(fiscalCode) => submitFiscalCode(step, fiscalCode)} />
      )}
      <MessageDrawer
        visible={isLeaving}
        title="Abbandona il login"
        texts={['Sei sicuro di voler annullare il processo di login?']}
        button="Sì, voglio abbandonare"
        onClose={() => setIsLeaving(false)}
        onConfirm={() => navigate('Prelogin')}
      />
    </ZynSafeAreaColored>
  );
}
