import { Linking } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { platform } from '../../../Device/platform';
import type { ScreenProps } from '../../../Services/navigation';
import { editionName, settings } from '../../../Utils/settings';
import { StartupPage } from '../StartupPage';

const openStore = () => void Linking.openURL(platform === 'ios' ? settings.appStoreURL : settings.playStoreURL);

/** Shown if this version of the app is older than the bank's minimum version. */
export function AppUpdateScreen({ route }: ScreenProps<'AppUpdate'>) {
  const text =
    route.params?.cmsText ||
    `Per poter continuare a utilizzare i nostri servizi, devi aggiornare l'App ${editionName()}`;
  return (
    <StartupPage
      title="Aggiorna l'App!"
      texts={[text]}
      button={<ZynButton buttonType="primary" text="Aggiorna" onPress={openStore} />}
    />
  );
}
