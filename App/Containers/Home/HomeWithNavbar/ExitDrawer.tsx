import { StyleSheet } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { leaveApp } from '../../../Device/leaving';
import { Space } from '../../../Theme';

interface ExitDrawerProps {
  visible: boolean;
  onClose: () => void;
}

export const ExitDrawer = ({ visible, onClose }: ExitDrawerProps) => (
  <ZynDrawer visible={visible} onClose={onClose} textConfirmButton="Conferma" onPressConfirmBtn={leaveApp}>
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
