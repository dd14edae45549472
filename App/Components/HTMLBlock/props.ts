import type { IconName } from '../ZynIcon';

export interface HTMLBlockProps {
  source?: string | null;
  /** Stands in place of the dots of a list. */
  customListItemIcon?: IconName;
  isSmall?: boolean;
  customStyle?: { color?: string; fontFamily?: string; fontSize?: number; lineHeight?: number };
  /** For a text whose underlined words are a link of the screen's own. */
  onLinkPress?: () => void;
}
