import { Dimensions, PixelRatio } from 'react-native';

const scale = Dimensions.get('window').width / 400;

/** A nominal size as it fits this window. */
export const normalize = (size: number): number => Math.round(PixelRatio.roundToNearestPixel(size * scale));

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
