import { StyleSheet } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { leaveApp } from '../../../Device/leaving';
import { withLoader } from '../../../Services/loader';
import { leaveForFirstPage, waitForLogout } from '../../../Services/session';
import { Space } from '../../../Theme';

interface ExitDrawerProps {
  visible: boolean;
  onClose: () => void;
}

/**
 * Logs out before closing the app: phones and browsers keep a closed app for a while and would reopen it logged in. The
 * first page shows meanwhile, because the login would ask for the customer's fingerprint.
 */
async function leave(): Promise<void> {
  leaveForFirstPage();
  await withLoader(waitForLogout());
  leaveApp();
}

export const ExitDrawer = ({ visible, onClose }: ExitDrawerProps) => (
  <ZynDrawer visible={visible} onClose={onClose} textConfirmButton="Conferma" onPressConfirmBtn={() => void leave()}>
    <ZynText as="title" style={styles.title}>
      Esci dall'app
    </ZynText>
    <ZynText style={styles.text}>Sei sicuro di voler uscire dall'app?</ZynText>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  title: { marginHorizontal: Space.page },
  text: { marginTop: Space.small, marginHorizontal: Space.page },
});
