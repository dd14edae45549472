import { useFormState } from 'react-hook-form';
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { FormControllerUsername } from '../../../Components/Form/FormControllerUsername';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynText } from '../../../Components/ZynText';
import { navigate } from '../../../Services/navigation';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { editionVersion, isZyneraApp } from '../../../Utils/settings';
import type { Credentials } from './LoginService';
import { PublicLinks } from './PublicLinks';
import { Reason } from './Reason';

interface CredentialsFormProps {
  form: UseFormReturn<Credentials>;
  buttonText: string;
  reason?: string;
  onUsernameFocus: (isFocused: boolean) => void;
  onSubmit: (credentials: Credentials) => Promise<void>;
}

export function CredentialsForm({ form, buttonText, reason, onUsernameFocus, onSubmit }: CredentialsFormProps) {
  const { control, handleSubmit, setFocus } = form;
  const { isValid } = useFormState({ control });
  const submit = () => void handleSubmit(onSubmit)();
  return (
    <ZynContainer style={styles.page}>
      <View style={styles.form}>
        {!!reason && <Reason text={reason} />}
        <FormControllerUsername
          login
          required
          control={control}
          name="username"
          blurOnSubmit={false}
          onFocusAction={() => onUsernameFocus(true)}
          onBlurAction={() => onUsernameFocus(false)}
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
        <ZynText style={styles.bandText}>Non sei ancora registrato? </ZynText>
        <TextLink text="Registrati" onPress={() => navigate('Signup')} />
      </View>
      {isZyneraApp() && <PublicLinks />}
      <View style={styles.foot}>
        <TextLink text="Informativa privacy" onPress={() => navigate('PrivacyScreen')} />
        <ZynText as="caption">Versione {editionVersion}</ZynText>
      </View>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { ...ApplicationStyles.column, alignItems: 'center', paddingTop: Space.huge, paddingHorizontal: Space.page },
  button: { alignSelf: 'stretch', marginTop: Space.small, marginBottom: Space.tiny },
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    minHeight: 73,
    marginTop: Space.small,
    paddingHorizontal: Space.page,
    backgroundColor: Palette.surface.soft,
  },
  bandText: { textAlign: 'center' },
  foot: { ...ApplicationStyles.ends, marginTop: 'auto', paddingHorizontal: Space.page, paddingVertical: Space.medium },
});
