import { font } from './fonts';
import { Palette } from './palette';

export const TextStyles = {
  /** The title of a page or sheet. */
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  /** The heading of a section. */
  heading: { ...font('Bold', 16, 24), color: Palette.text.main },
  body: { ...font('Regular', 14, 24), color: Palette.text.main },
  /** The name of a value, row or option. */
  label: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  /** Less important text. */
  caption: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  /** The main amount on a page. */
  amount: { ...font('SemiBold', 24, 32), color: Palette.text.main },
  link: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
} as const;
