import type { IconName } from '../ZynIcon';

export interface HTMLBlockProps {
  source?: string | null;
  customListItemIcon?: IconName;
  isSmall?: boolean;
  customStyle?: { color?: string; fontFamily?: string; fontSize?: number; lineHeight?: number };
  /** Called by a press on underlined words (`<u>`). Real links (`<a>`) open their address without it. */
  onLinkPress?: () => void;
}
