export { ApplicationStyles } from './applicationStyles';
export { font, Fonts } from './fonts';
export { loadFonts } from './loadFonts';
export { Palette } from './palette';
