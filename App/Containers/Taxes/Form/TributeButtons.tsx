import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { Space } from '../../../Theme';

interface TributeButtonsProps {
  isReady: boolean;
  onSuspend: () => void;
  onNext: () => void;
}

/** At the end of the rows, and not above them: there are many fields to see. */
export const TributeButtons = ({ isReady, onSuspend, onNext }: TributeButtonsProps) => (
  <View style={styles.buttons}>
    <ZynButton buttonType="secondary" text="Sospendi" onPress={onSuspend} />
    <ZynButton buttonType="primary" text="Avanti" disabled={!isReady} onPress={onNext} />
  </View>
);

const styles = StyleSheet.create({ buttons: { gap: Space.medium, marginTop: Space.huge } });
