import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { FormControllerUsername } from '../../../Components/Form/FormControllerUsername';
import { FormPage } from '../../../Components/FormPage';
import { StepPage } from '../../../Components/StepPage';
import { cmsText, useCms } from '../../../Services/content';
import { goToLogin } from './goToLogin';
import { LossChoice } from './LossChoice';
import { texts as builtIn } from './texts';
import { useLostCredentials } from './useLostCredentials';

/** What the customer reads on the way, by what they have lost. */
function useTexts() {
  const choice = useCms('RecoveryComponent');
  const username = useCms('RecoveryUsernameComponent');
  const password = useCms('RecoveryPasswordComponent');
  return {
    title: cmsText(choice[0]?.title, 'Recupero dati'),
    username: {
      title: cmsText(username[0]?.title, 'Recupera il nome utente'),
      end: cmsText(username[2]?.title, 'Ti abbiamo inviato\nil tuo nome utente!'),
      text: cmsText(
        username[2]?.subtitle,
        'Controlla la tua casella di posta, ti abbiamo\ninviato una e-mail con il tuo nome utente.',
      ),
    },
    password: {
      title: cmsText(password[0]?.title, 'Recupera la tua password'),
      end: cmsText(password[2]?.title, 'Link di recupero\ninviato'),
      text: cmsText(
        password[2]?.subtitle,
        'Controlla la tua casella di posta, ti abbiamo\ninviato una e-mail con il link di recupero',
      ),
    },
  };
}

const nothingTyped = { fiscalCode: '', username: '', phoneNumber: '' };

/** Has the bank e-mail what a customer needs to log in again. */
export function LostCredentials() {
  const texts = useTexts();
  const { loss, step, page, ...recovery } = useLostCredentials();
  const frame = { onBack: recovery.goBack, quit: { ...builtIn.quit, onConfirm: () => void goToLogin() } };

  if (!loss || step === 'choice') {
    return (
      <StepPage {...frame} title={texts.title} backText="Login" tracking={{ page, step: 0 }}>
        <LossChoice
          selected={loss}
          onSelect={recovery.choose}
          onSubmit={(chosen) => recovery.confirmChoice(texts[chosen].title)}
        />
      </StepPage>
    );
  }
  const { title, end, text } = texts[loss];
  if (step === 'sent') {
    return (
      <ConfirmationPage isPending title={end} text={text} button={{ text: 'Entra', onPress: () => void goToLogin() }} />
    );
  }
  return (
    <StepPage
      {...frame}
      title={title}
      backText={texts.title}
      progress={[0.5, loss === 'username' ? 2 : 3]}
      tracking={{ page, step: 1 }}
    >
      <FormPage defaultValues={nothingTyped} button="Conferma" onSubmit={(typed) => recovery.submit(loss, typed)}>
        {(control, submit) => (
          <>
            {loss === 'username' ? (
              <FormControllerFiscalCode control={control} name="fiscalCode" required />
            ) : (
              <FormControllerUsername control={control} name="username" required login />
            )}
            <FormControllerPhoneNumber
              control={control}
              name="phoneNumber"
              required
              helpmsg=""
              onSubmitEditing={submit}
            />
          </>
        )}
      </FormPage>
    </StepPage>
  );
}
