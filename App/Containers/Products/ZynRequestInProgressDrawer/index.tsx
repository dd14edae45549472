import { Linking, StyleSheet, View } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { settings } from '../../../Utils/settings';

interface ZynRequestInProgressDrawerProps {
  visible: boolean;
  onClose: () => void;
  trackingPath?: PageName;
}

const siteName = settings.trackingRequestInProgress.replace(/^https?:\/\//, '');

const openBrowserForRequestInProgress = () => void Linking.openURL(settings.trackingRequestInProgress).catch(() => {});

/** Leads to the web site on which customers check the state of a product that they have requested. */
export const ZynRequestInProgressDrawer = ({ visible, onClose, trackingPath }: ZynRequestInProgressDrawerProps) => (
  <ZynDrawer
    visible={visible}
    onClose={onClose}
    trackingPath={trackingPath}
    pageNameSuffix="controlla-la-tua-richiesta"
    childrenStyle={styles.content}
  >
    <ZynIconButton name="icon-close" label="Chiudi" onPress={onClose} />
    <ZynText as="title" style={styles.title}>
      Controlla la richiesta
    </ZynText>
    <ZynText>
      Per controllare la tua richiesta ti reindirizzeremo sul sito web {siteName}. Per accedere avrai bisogno del codice
      fiscale e del dispositivo su cui ricevi il codice OTP.
    </ZynText>
    <View style={styles.buttons}>
      <ZynButton buttonType="secondary" text="Annulla" onPress={onClose} />
      <ZynButton
        buttonType="primary"
        icon="icon-logout-white"
        text="Continua"
        onPress={openBrowserForRequestInProgress}
      />
    </View>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  content: { gap: Space.medium, paddingHorizontal: Space.page, paddingBottom: Space.page },
  title: { marginTop: Space.page },
  buttons: { gap: 15, marginTop: Space.page },
});
