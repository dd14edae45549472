import { Dimensions, PixelRatio } from 'react-native';

const scale = Dimensions.get('window').width / 400;

/** A nominal size as it fits this window. */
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

/** About how many letters of a size stand side by side in a width. */
export const lettersIn = (width: number, fontSize: number): number => Math.floor(width / (0.58 * fontSize));

/** Letters of similar width in the bank's typeface, and how wide they are, in font sizes. */
const letterWidths: [letters: string, width: number][] = [
  ["iIlj' .,!", 0.26],
  ['ftr1()', 0.37],
  ['szxkvyFEJTZL-?/', 0.53],
  ['wCGOQ', 0.8],
  ['mMW', 0.98],
];
const OTHER_LETTERS = 0.665;

/** The width of a line in the regular weight. It is seldom too small, and at most some 6 % too large. */
export const widthOf = (text: string, fontSize: number): number =>
  [...text].reduce(
    (width, letter) =>
      width + fontSize * (letterWidths.find(([letters]) => letters.includes(letter))?.[1] ?? OTHER_LETTERS),
    0,
  );

/** The bank's typeface, for style sheets: `title: { ...font('SemiBold', 14, 24), color: … }`. */
export const font = (
  weight: 'Regular' | 'Medium' | 'SemiBold' | 'Bold',
  fontSize: number,
  lineHeight?: number,
): { fontFamily: string; fontSize: number; lineHeight?: number } => ({
  fontFamily: `Poppins-${weight}`,
  fontSize,
  ...(lineHeight ? { lineHeight } : undefined),
});
