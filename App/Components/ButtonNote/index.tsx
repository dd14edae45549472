import { StyleSheet } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface ButtonNoteProps {
  text: string;
  style?: StyleProp<TextStyle>;
}

/**
 * A note directly above a button. Their container needs a gap of `Space.medium`, which the note's background covers.
 */
export const ButtonNote = ({ text, style }: ButtonNoteProps) => (
  <ZynText as="caption" style={[styles.note, style]}>
    {text}
  </ZynText>
);

const styles = StyleSheet.create({
  // The opaque background reaches down to the button, so that content scrolling behind the note stays hidden.
  note: {
    paddingTop: Space.tiny,
    paddingBottom: Space.medium,
    marginBottom: -Space.medium,
    textAlign: 'center',
    backgroundColor: Palette.surface.main,
  },
});
