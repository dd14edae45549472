import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { EditionIcons } from '../../../Components/EditionIcons';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { ScreenProps } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { useBiometricsScreen } from './useBiometricsScreen';

const labels = {
  Fingerprint: { name: 'Touch ID', icon: EditionIcons.touchId },
  'Face ID': { name: 'Face ID', icon: EditionIcons.faceId },
};

export function BiometricsScreen({ route }: ScreenProps<'Biometrics'>) {
  const { biodataType } = route.params;
  const { isEnabled, enable, refuse, enterHome } = useBiometricsScreen(biodataType);
  const { name, icon } = labels[biodataType ?? 'Face ID'];
  const title = `Abilita il ${name}`;

  if (isEnabled) {
    return (
      <ConfirmationPage
        title={`Il ${name}\nè stato abilitato!`}
        button={{ text: 'Entra in home', onPress: enterHome }}
      />
    );
  }
  return (
    <ZynSafeAreaColored>
      <ZynHeader bigTitle={title} rightElement1={<HomeHeaderButtons showOnlyHelpButton />} />
      <ZynContainer
        style={styles.page}
        bottomElement={
          <View style={styles.buttons}>
            <ZynButton buttonType="secondary" text="Non adesso" onPress={refuse} />
            <ZynButton buttonType="primary" text={title} onPress={() => void enable()} />
          </View>
        }
      >
        <ZynIcon name={icon} width={120} height={120} />
        <ZynText as="label" style={styles.text}>
          Potrai disabilitare il riconoscimento biometrico in qualsiasi momento dalle impostazioni del tuo device
        </ZynText>
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: {
    ...ApplicationStyles.column,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    padding: Space.page,
  },
  text: { maxWidth: 300, textAlign: 'center' },
  buttons: { gap: Space.medium },
});
