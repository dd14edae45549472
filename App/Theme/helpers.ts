import { StyleSheet } from 'react-native';

const column = { flexDirection: 'column' } as const;
const row = { flexDirection: 'row' } as const;
const columnReverse = { flexDirection: 'column-reverse' } as const;
const rowReverse = { flexDirection: 'row-reverse' } as const;
const fill = { flex: 1 } as const;
const mainCenter = { justifyContent: 'center' } as const;
const crossCenter = { alignItems: 'center' } as const;
const center = { ...mainCenter, ...crossCenter };

/** Layout styles named after what they set: "main" is along the axis, "cross" across it. */
export const Helpers = StyleSheet.create({
  backgroundReset: { backgroundColor: 'transparent' },
  center,
  colCenter: { ...column, ...center },
  colCross: { ...column, ...crossCenter },
  colMain: { ...column, ...mainCenter },
  column,
  columnReverse,
  crossCenter,
  crossEnd: { alignItems: 'flex-end' },
  crossStart: { alignItems: 'flex-start' },
  crossStretch: { alignItems: 'stretch' },
  fill,
  fillCenter: { ...fill, ...center },
  fillCol: { ...fill, ...column },
  fillColCenter: { ...fill, ...column, ...center },
  fillColCross: { ...fill, ...column, ...crossCenter },
  fillColMain: { ...fill, ...column, ...mainCenter },
  fillColReverse: { ...fill, ...columnReverse },
  fillRow: { ...fill, ...row },
  fillRowCenter: { ...fill, ...row, ...center },
  fillRowCross: { ...fill, ...row, ...crossCenter },
  fillRowMain: { ...fill, ...row, ...mainCenter },
  fillRowReverse: { ...fill, ...rowReverse },
  fullSize: { width: '100%', height: '100%' },
  fullWidth: { width: '100%' },
  mainCenter,
  mainEnd: { justifyContent: 'flex-end' },
  mainSpaceAround: { justifyContent: 'space-around' },
  mainSpaceBetween: { justifyContent: 'space-between' },
  mainStart: { justifyContent: 'flex-start' },
  mirror: { transform: [{ scaleX: -1 }] },
  rotate90: { transform: [{ rotate: '90deg' }] },
  rotate90Inverse: { transform: [{ rotate: '-90deg' }] },
  row,
  rowCenter: { ...row, ...center },
  rowCross: { ...row, ...crossCenter },
  rowMain: { ...row, ...mainCenter },
  rowReverse,
  scrollSpaceAround: { flexGrow: 1, justifyContent: 'space-around' },
  scrollSpaceBetween: { flexGrow: 1, justifyContent: 'space-between' },
  selfStretch: { alignSelf: 'stretch' },
  textCenter: { textAlign: 'center' },
  textJustify: { textAlign: 'justify' },
  textLeft: { textAlign: 'left' },
  textRight: { textAlign: 'right' },
});
