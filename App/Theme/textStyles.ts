import { font } from './fonts';
import { Palette } from './palette';

/**
 * For texts with underlined words: where such a text wraps, browsers would also underline the space at the line's end.
 * Phones ignore this style.
 */
export const noSpaceAtLineEnd: object = { whiteSpace: 'pre-line' };

export const TextStyles = {
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  heading: { ...font('Bold', 16, 24), color: Palette.text.main },
  body: { ...font('Regular', 14, 24), color: Palette.text.main },
  label: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  caption: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  amount: { ...font('SemiBold', 24, 32), color: Palette.text.main },
  link: { ...font('Bold', 14, 20), ...noSpaceAtLineEnd, textDecorationLine: 'underline', color: Palette.link.color },
} as const;
