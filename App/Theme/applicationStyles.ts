import { StyleSheet } from 'react-native';
import { Space } from './layout';
import { Palette } from './palette';

export const ApplicationStyles = {
  screen: StyleSheet.create({
    container: { flex: 1, backgroundColor: Palette.rootScreen.backgroundColor },
  }),
  ...StyleSheet.create({
    /** Limits the width of a page's content, so that texts and buttons on a tablet are no wider than on a phone. */
    column: { width: '100%', maxWidth: 520, alignSelf: 'center' },
    /** Puts two elements at both ends of a line. With large text the second element wraps to the next line. */
    ends: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: Space.medium,
    },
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
