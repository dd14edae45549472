import { createElement } from 'react';
import { ActivityIndicator } from 'react-native';
import { Palette } from '../../Theme';
import type { HTMLBlockProps } from './props';
import { useHtmlText } from './useHtmlText';

export function HTMLBlock(props: HTMLBlockProps) {
  const htmlText = useHtmlText();
  if (!props.source) return null;
  return htmlText ? (
    createElement(htmlText, props)
  ) : (
    <ActivityIndicator accessibilityLabel="Caricamento in corso" color={Palette.icon.primary} />
  );
}
