import { StyleSheet, Text } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { leaveApp } from '../../../Device/leaving';
import { font, Palette } from '../../../Theme';

interface ExitDrawerProps {
  visible: boolean;
  onClose: () => void;
}

export const ExitDrawer = ({ visible, onClose }: ExitDrawerProps) => (
  <ZynDrawer visible={visible} onClose={onClose} textConfirmButton="Conferma" onPressConfirmBtn={leaveApp}>
    <Text role="heading" style={styles.title}>
      Esci dall'app
    </Text>
    <Text style={styles.text}>Sei sicuro di voler uscire dall'app?</Text>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  title: { ...font('Bold', 21, 32), marginHorizontal: 20, color: Palette.text.main },
  text: { ...font('Regular', 14, 24), marginTop: 8, marginHorizontal: 20, color: Palette.text.main },
});
