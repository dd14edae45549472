import { Dimensions, PixelRatio } from 'react-native';

const scale = Dimensions.get('window').width / 400;

/** Scales a font size, designed for a window of 400 points, to the width of this window. */
const normalize = (size: number): number => Math.round(PixelRatio.roundToNearestPixel(size * scale));

const size = {
  h1: normalize(38),
  h2: normalize(34),
  h3: normalize(30),
  large: normalize(24),
  regular: normalize(17),
  medium: normalize(15),
  small: normalize(13),
  xsmall: normalize(11),
  input: normalize(19),
  icons: 40,
};

export const Fonts = {
  size,
  style: {
    h1: { fontSize: size.h1 },
    h2: { fontSize: size.h2 },
    h3: { fontSize: size.h3 },
    normal: { fontSize: size.regular },
  },
  weight: { normal: 'normal', medium: '600', bold: 'bold' },
} as const;

/** Estimates how many letters fit into a line of the given width. */
export const lettersPerLine = (width: number, fontSize: number): number => Math.floor(width / (0.58 * fontSize));

/** Width of letters in the bank's typeface, as a fraction of the font size. Letters of similar width form a group. */
const letterWidths: [letters: string, width: number][] = [
  ["iIlj' \u00a0.,!", 0.26],
  ['ftr1()', 0.37],
  ['szxkvyFEJTZL-?/', 0.53],
  ['wCGOQ', 0.8],
  ['mMW', 0.98],
];
const OTHER_LETTER_WIDTH = 0.665;

/** Estimates the width of a line of text in regular weight. The estimate is up to 6 % too large, rarely too small. */
export const estimateTextWidth = (text: string, fontSize: number): number =>
  [...text].reduce(
    (width, letter) =>
      width + fontSize * (letterWidths.find(([letters]) => letters.includes(letter))?.[1] ?? OTHER_LETTER_WIDTH),
    0,
  );

/** Text styles in the bank's typeface: `title: { ...font('SemiBold', 14, 24), color: … }`. */
export const font = (
  weight: 'Regular' | 'Medium' | 'SemiBold' | 'Bold',
  fontSize: number,
  lineHeight?: number,
): { fontFamily: string; fontSize: number; lineHeight?: number } => ({
  fontFamily: `Poppins-${weight}`,
  fontSize,
  ...(lineHeight ? { lineHeight } : undefined),
});
