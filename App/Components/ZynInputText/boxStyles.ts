import { StyleSheet } from 'react-native';
import { font, Palette, Radius } from '../../Theme';
import { roomForHelp } from '../scrollPadding';
import { textSize } from './textSize';

/** The look of whatever is typed into. */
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
  /** Closed, as a button is: nobody tries to type into it. */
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
