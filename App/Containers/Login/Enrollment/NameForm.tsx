import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { ApplicationStyles } from '../../../Theme';

const LONGEST = 7;

function findProblem(name: string): string | undefined {
  if (!name) return 'Il campo Nickname non è stato valorizzato.';
  if (name.length > LONGEST) return 'Lunghezza massima 7 caratteri';
  return /^[a-zA-Z0-9]+$/.test(name) ? undefined : 'Puoi inserire solo caratteri alfanumerici';
}

/** What the customer calls this phone. */
export function NameForm({ onSubmit }: { onSubmit: (name: string) => Promise<void> }) {
  const { control, handleSubmit } = useForm({ mode: 'onChange', defaultValues: { tokenName: '' } });
  const { isValid } = useFormState({ control });
  const submit = () => void handleSubmit(({ tokenName }) => onSubmit(tokenName))();
  return (
    <ZynContainer
      style={styles.form}
      bottomElement={<ZynButton buttonType="primary" text="Conferma" disabled={!isValid} onPress={submit} />}
    >
      <FormControllerText
        control={control}
        name="tokenName"
        label="Nome mobile token"
        digitsNumber={LONGEST}
        autoCapitalize="words"
        findProblem={findProblem}
        onSubmitEditing={submit}
      />
    </ZynContainer>
  );
}

const styles = StyleSheet.create({ form: { ...ApplicationStyles.column, paddingTop: 24, paddingHorizontal: 20 } });
