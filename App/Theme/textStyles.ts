import { font } from './fonts';
import { Palette } from './palette';

/** The seven styles of text, by what a text is for. */
export const TextStyles = {
  /** Of a page or a sheet. */
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  /** Of a section. */
  heading: { ...font('Bold', 16, 24), color: Palette.text.main },
  body: { ...font('Regular', 14, 24), color: Palette.text.main },
  /** Names a value, a row or a choice. */
  label: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  /** What can be left unread. */
  caption: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  /** The amount that a page is about. */
  amount: { ...font('SemiBold', 24, 32), color: Palette.text.main },
  link: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
} as const;
