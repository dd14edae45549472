import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { FormPage } from '../../../Components/FormPage';

const MAX_NAME_LENGTH = 7;

function findProblem(name: string): string | undefined {
  if (!name) return 'Il campo Nickname non è stato valorizzato.';
  if (name.length > MAX_NAME_LENGTH) return 'Lunghezza massima 7 caratteri';
  return /^[a-zA-Z0-9]+$/.test(name) ? undefined : 'Puoi inserire solo caratteri alfanumerici';
}

interface NameFormProps {
  initialName: string;
  onSubmit: (name: string) => Promise<{ field: 'tokenName'; message: string } | undefined>;
}

export const NameForm = ({ initialName, onSubmit }: NameFormProps) => (
  <FormPage
    defaultValues={{ tokenName: initialName }}
    button="Conferma"
    onSubmit={({ tokenName }) => onSubmit(tokenName)}
  >
    {(control, submit) => (
      <FormControllerText
        control={control}
        name="tokenName"
        label="Nome mobile token"
        hint="Per riconoscere questo telefono: fino a 7 lettere o numeri"
        digitsNumber={MAX_NAME_LENGTH}
        autoCapitalize="words"
        findProblem={findProblem}
        onSubmitEditing={submit}
      />
    )}
  </FormPage>
);
