import { StyleSheet, Text } from 'react-native';
import { ZynDrawer } from '../../Components/ZynDrawer';
import { font, Palette } from '../../Theme';

interface MessageDrawerProps {
  visible: boolean;
  title: string;
  texts: string[];
  button: string;
  onClose: () => void;
  /** Without it the button closes, too. */
  onConfirm?: () => void;
}

/** Explains something, or asks whether the customer means it. */
export const MessageDrawer = ({ visible, title, texts, button, onClose, onConfirm }: MessageDrawerProps) => (
  <ZynDrawer
    visible={visible}
    onClose={onClose}
    textConfirmButton={button}
    onPressConfirmBtn={onConfirm}
    childrenStyle={styles.message}
  >
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {texts.map((text) => (
      <Text key={text} style={styles.text}>
        {text}
      </Text>
    ))}
  </ZynDrawer>
);

const styles = StyleSheet.create({
  message: { gap: 12, paddingHorizontal: 20 },
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
});
