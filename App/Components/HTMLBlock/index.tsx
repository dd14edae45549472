import { createElement } from 'react';
import { ActivityIndicator } from 'react-native';
import { Palette } from '../../Theme';
import type { IconName } from '../ZynIcon';
import { useHtmlText } from './useHtmlText';

export interface HTMLBlockProps {
  source?: string | null;
  /** Stands in place of the dots of a list. */
  customListItemIcon?: IconName;
  isSmall?: boolean;
  customStyle?: { color?: string; fontFamily?: string; fontSize?: number; lineHeight?: number };
  /** For a text whose underlined words are a link of the screen's own. */
  onLinkPress?: () => void;
}

/** A text of a content document, with its bold words, lists and links. */
export function HTMLBlock(props: HTMLBlockProps) {
  const htmlText = useHtmlText();
  if (!props.source) return null;
  return htmlText ? createElement(htmlText, props) : <ActivityIndicator color={Palette.icon.primary} />;
}
