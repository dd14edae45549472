export { ApplicationStyles } from './applicationStyles';
export { font, Fonts, lettersPerLine, estimateTextWidth } from './fonts';
export { Radius, Space } from './layout';
export { loadFonts } from './loadFonts';
export { Palette } from './palette';
export { noSpaceAtLineEnd, TextStyles } from './textStyles';
