import { Palette } from '../../Theme/palette';

/** Each edition's mark, on a board of 60 by 60. Phones' icons and opening screens are drawn from it, too. */
export const marks = {
  Zynera: { ground: Palette.ink.green, lines: 'M18 18h24L18 42', accent: 'M29 42h13' },
  Trivex: { ground: Palette.ink.trivex, lines: 'M16 18l14 24', accent: 'M44 18l-7 12' },
};

export const lineWidth = 7;
