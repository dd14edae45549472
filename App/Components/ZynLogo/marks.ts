import { Palette } from '../../Theme/palette';

/** The logo of each edition, as SVG paths on a 60 × 60 canvas. The phones' app icons and splash screens use it, too. */
export const marks = {
  Zynera: { ground: Palette.ink.green, lines: 'M18 18h24L18 42', accent: 'M29 42h13' },
  Trivex: { ground: Palette.ink.trivex, lines: 'M16 18l14 24', accent: 'M44 18l-7 12' },
};

export const lineWidth = 7;
