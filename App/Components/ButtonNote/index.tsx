import { StyleSheet } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface ButtonNoteProps {
  text: string;
  style?: StyleProp<TextStyle>;
}

/** What is to know before pressing the button below, among buttons that keep a medium space. */
export const ButtonNote = ({ text, style }: ButtonNoteProps) => (
  <ZynText as="caption" style={[styles.note, style]}>
    {text}
  </ZynText>
);

const styles = StyleSheet.create({
  // On a ground of its own, down to the button: what scrolls away beneath it would show between its lines.
  note: {
    paddingTop: Space.tiny,
    paddingBottom: Space.medium,
    marginBottom: -Space.medium,
    textAlign: 'center',
    backgroundColor: Palette.surface.main,
  },
});
