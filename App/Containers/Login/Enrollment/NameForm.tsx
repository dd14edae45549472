import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { FormPage } from '../../../Components/FormPage';

const LONGEST = 7;

function findProblem(name: string): string | undefined {
  if (!name) return 'Il campo Nickname non è stato valorizzato.';
  if (name.length > LONGEST) return 'Lunghezza massima 7 caratteri';
  return /^[a-zA-Z0-9]+$/.test(name) ? undefined : 'Puoi inserire solo caratteri alfanumerici';
}

/** What the customer calls this phone. */
export const NameForm = ({ onSubmit }: { onSubmit: (name: string) => Promise<void> }) => (
  <FormPage defaultValues={{ tokenName: '' }} button="Conferma" onSubmit={({ tokenName }) => onSubmit(tokenName)}>
    {(control, submit) => (
      <FormControllerText
        control={control}
        name="tokenName"
        label="Nome mobile token"
        hint="Per riconoscere questo telefono: fino a 7 lettere o numeri"
        digitsNumber={LONGEST}
        autoCapitalize="words"
        findProblem={findProblem}
        onSubmitEditing={submit}
      />
    )}
  </FormPage>
);
