import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import type { TextProps } from 'react-native';
import { lettersPerLine, Space, TextStyles } from '../../Theme';
import { keepAmountsWhole } from '../../Utils/amounts';
import { hyphenate } from '../../Utils/syllables';
import { useIsTight } from '../useIsTight';

interface ZynTextProps extends TextProps {
  /** The purpose of the text. Sets size, weight and colour, and marks titles and headings for screen readers. */
  as?: keyof typeof TextStyles;
}

const levels: Partial<Record<keyof typeof TextStyles, number>> = { title: 1, heading: 2 };

const isText = (part: unknown) => typeof part === 'string' || typeof part === 'number';

/**
 * Keeps amounts whole, and adds soft hyphens to long words, which may not fit on a line on narrow phones or with large
 * text.
 */
function useLineBreaks({ as, style, children }: ZynTextProps): TextProps['children'] {
  const isTight = useIsTight();
  const { width, fontScale } = useWindowDimensions();
  const parts = Array.isArray(children) ? children : [children];
  if (!parts.every(isText)) return children;
  const text = keepAmountsWhole(parts.join(''));
  if (!isTight) return text;
  const { fontSize = 14 } = StyleSheet.flatten(style);
  // The estimated part of the page's width that the text has. Buttons and page titles have nearly all of it. A drawer's
  // title stands beside "Annulla", and small texts may stand in narrow cards.
  const widthShare = fontSize < 16 ? 0.4 : as === 'title' ? 0.6 : 0.85;
  const pageWidth = width - 2 * Space.page;
  // Titles contain line breaks for wider phones. If one of these lines doesn't fit, remove the line breaks.
  const lines = fontSize < 20 ? [text] : text.trim().split(/\s*\n\s*/);
  const allFit = lines.every((line) => line.length <= lettersPerLine(pageWidth, fontSize * fontScale));
  return hyphenate(lines.join(allFit ? '\n' : ' '), lettersPerLine(widthShare * pageWidth, fontSize * fontScale));
}

export function ZynText({ as = 'body', style, children, ...props }: ZynTextProps) {
  const level = levels[as];
  const look = [TextStyles[as], style];
  const text = useLineBreaks({ as, style: look, children });
  return (
    <Text
      {...(level && { role: 'heading', 'aria-level': level })}
      // By default, Android breaks long words anywhere, without a hyphen.
      android_hyphenationFrequency={typeof text === 'string' && text.includes('\u00AD') ? 'normal' : 'none'}
      {...props}
      style={look}
    >
      {text}
    </Text>
  );
}
