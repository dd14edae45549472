import { useFormState } from 'react-hook-form';
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { FormControllerUsername } from '../../../Components/Form/FormControllerUsername';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { navigate } from '../../../Services/navigation';
import { ApplicationStyles, font, Palette } from '../../../Theme';
import { editionVersion, isZyneraApp } from '../../../Utils/settings';
import type { Credentials } from './LoginService';
import { PublicLinks } from './PublicLinks';

interface CredentialsFormProps {
  form: UseFormReturn<Credentials>;
  buttonText: string;
  onSubmit: (credentials: Credentials) => Promise<void>;
}

export function CredentialsForm({ form, buttonText, onSubmit }: CredentialsFormProps) {
  const { control, handleSubmit, setFocus } = form;
  const { isValid } = useFormState({ control });
  const submit = () => void handleSubmit(onSubmit)();
  return (
    <ZynContainer style={styles.page}>
      <View style={styles.form}>
        <FormControllerUsername
          login
          required
          control={control}
          name="username"
          blurOnSubmit={false}
          onSubmitEditing={() => setFocus('password')}
        />
        <FormControllerText
          control={control}
          name="password"
          label="Password"
          secure
          passwordInput
          findProblem={(password) => (password ? undefined : 'Specificare un valore')}
          onSubmitEditing={submit}
        />
        <View style={styles.button}>
          <ZynButton buttonType="primary" text={buttonText} disabled={!isValid} onPress={submit} />
        </View>
        <TextLink text="Recupera i miei dati" onPress={() => navigate('Recovery')} />
      </View>
      <View style={styles.band}>
        <Text style={styles.bandText}>Non sei ancora registrato? </Text>
        <TextLink text="Registrati" onPress={() => navigate('Signup')} />
      </View>
      {isZyneraApp() && <PublicLinks />}
      <View style={styles.foot}>
        <TextLink text="Informativa privacy" onPress={() => navigate('PrivacyScreen')} />
        <Text style={styles.version}>Versione {editionVersion}</Text>
      </View>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { ...ApplicationStyles.column, alignItems: 'center', paddingTop: 24, paddingHorizontal: 20 },
  button: { alignSelf: 'stretch', marginTop: 8, marginBottom: 4 },
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    minHeight: 73,
    marginTop: 8,
    paddingHorizontal: 20,
    backgroundColor: Palette.surface.soft,
  },
  bandText: { ...font('Regular', 14, 20), textAlign: 'center', color: Palette.text.main },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 'auto',
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  version: { ...font('Regular', 12, 16), color: Palette.text.secondary },
});
