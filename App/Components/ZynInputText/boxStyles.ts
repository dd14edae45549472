import { StyleSheet } from 'react-native';
import { font, Palette, Radius } from '../../Theme';
import { roomForHelp } from '../scrollPadding';
import { textSize } from './textSize';

export const boxStyles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    borderTopLeftRadius: Radius.small,
    borderTopRightRadius: Radius.small,
    borderBottomWidth: 1,
    borderBottomColor: Palette.text.secondary,
    backgroundColor: Palette.surface.soft,
  },
  focused: { borderBottomWidth: 2, marginBottom: -1, borderBottomColor: Palette.inputText.borderBottom.color },
  error: { borderBottomColor: Palette.text.error },
  /** A disabled field looks like a disabled button, so that customers don't try to type into it. */
  disabled: { borderBottomColor: Palette.line.disabled, backgroundColor: Palette.surface.disabled },
  text: {
    ...roomForHelp,
    ...font('Medium', textSize, 24),
    minHeight: 55,
    color: Palette.text.main,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
