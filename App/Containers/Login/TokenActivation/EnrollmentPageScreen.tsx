import { CodeForm } from '../../../Components/CodeForm';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { cmsText, useCms } from '../../../Services/content';
import { useInitErrorCMSService } from '../../../Services/errorTexts';
import type { ScreenProps } from '../../../Services/navigation';
import { logInAgain } from '../../../Services/session';
import { useSelector } from '../../../Store';
import { NameForm } from './NameForm';
import { texts } from './texts';
import { TokenChoice } from './TokenChoice';
import { useEnrollmentPageScreen } from './useEnrollmentPageScreen';

const { replacement } = texts;

export function EnrollmentPageScreen({ route }: ScreenProps<'EnrollmentPage'>) {
  useInitErrorCMSService();
  const enrolment = useEnrollmentPageScreen(route.params);
  const { step, drawer, closeDrawer } = enrolment;
  // The document's first component belongs to the login screen, its last one explains the registered phones.
  const content = useCms('LoginComponent').slice(1).at(-1);
  const registered = useSelector((state) => state.user.tokenServ);
  const explanation = cmsText(content?.text, replacement.text);

  return (
    <ZynSafeAreaColored>
      <ZynHeader
        progressBar
        progressBarSteps={enrolment.steps}
        progressBarProgress={enrolment.progress}
        backButtonText={enrolment.backText}
        onPressBackButton={enrolment.goBack}
        bigTitle={enrolment.title}
      />
      {step.ask === 'token' && (
        <TokenChoice
          title={cmsText(content?.title, 'I tuoi token attivi')}
          text={explanation}
          tokens={registered}
          selected={enrolment.replaced}
          onSelect={enrolment.choose}
          onExplain={enrolment.openReplacement}
          onSubmit={enrolment.confirmChoice}
        />
      )}
      {step.ask === 'name' && <NameForm initialName={enrolment.phoneName} onSubmit={enrolment.submitName} />}
      {step.ask === 'code' && (
        <CodeForm
          length={8}
          phoneNumber={enrolment.phoneNumber}
          onSubmit={(code) => enrolment.submitCode(step, code)}
          onResend={enrolment.canResend ? () => void enrolment.resend(step) : undefined}
        />
      )}
      <MessageDrawer
        visible={drawer === 'replacement'}
        title={cmsText(content?.title, replacement.title)}
        texts={[explanation]}
        button={replacement.button}
        onClose={closeDrawer}
      />
      <MessageDrawer
        visible={drawer === 'blocked'}
        title="Blocco temporaneo"
        texts={[
          'Si è verificato un problema con la creazione del Rivedo Token, effettua nuovamente il login per procedere con una nuova attivazione.',
        ]}
        button="Torna al login"
        onClose={closeDrawer}
        onConfirm={logInAgain}
      />
    </ZynSafeAreaColored>
  );
}
