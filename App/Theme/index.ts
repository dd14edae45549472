export { ApplicationStyles } from './applicationStyles';
export { font, Fonts } from './fonts';
export { Helpers } from './helpers';
export { loadFonts } from './loadFonts';
export { Metrics } from './metrics';
export { Palette } from './palette';
