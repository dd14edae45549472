import { StyleSheet } from 'react-native';
import { Space } from './layout';
import { Palette } from './palette';

export const ApplicationStyles = {
  screen: StyleSheet.create({
    container: { flex: 1, backgroundColor: Palette.rootScreen.backgroundColor },
  }),
  ...StyleSheet.create({
    /** On a tablet or in a wide window, what is read and pressed stays as wide as on a phone. */
    column: { width: '100%', maxWidth: 520, alignSelf: 'center' },
    /** Two things at either end of a line; where large letters take the whole line, the second goes below. */
    ends: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: Space.medium,
    },
    /** A red dot at the corner of what it stands on. */
    badge: {
      position: 'absolute',
      top: -7,
      right: -4,
      width: 9,
      minWidth: 8,
      height: 9,
      borderRadius: 4.5,
      backgroundColor: Palette.state.error,
    },
  }),
};
