import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import type { TextProps } from 'react-native';
import { lettersIn, Space, TextStyles } from '../../Theme';
import { partWords } from '../../Utils/syllables';
import { useIsTight } from '../useIsTight';

interface ZynTextProps extends TextProps {
  /** What the text is for: its size, weight and colour follow. Titles and headings are such to screen readers, too. */
  as?: keyof typeof TextStyles;
}

const levels: Partial<Record<keyof typeof TextStyles, number>> = { title: 1, heading: 2 };

const isText = (part: unknown) => typeof part === 'string' || typeof part === 'number';

/** On narrow phones and with large letters a long word can be wider than its line: it is parted at a syllable. */
function useParted({ as, style, children }: ZynTextProps): TextProps['children'] {
  const isTight = useIsTight();
  const { width, fontScale } = useWindowDimensions();
  const parts = Array.isArray(children) ? children : [children];
  if (!isTight || !parts.every(isText)) return children;
  const { fontSize = 14 } = StyleSheet.flatten(style);
  // Buttons and the titles of pages have nearly the whole width. A drawer's title stands beside "Annulla", and smaller
  // texts in tiles, too.
  const share = fontSize < 16 ? 0.4 : as === 'title' ? 0.6 : 0.85;
  const room = width - 2 * Space.page;
  const text = parts.join('');
  // Titles have their lines made for wider phones: they find their own where one of those is too long.
  const lines = fontSize < 20 ? [text] : text.trim().split(/\s*\n\s*/);
  const areWhole = lines.every((line) => line.length <= lettersIn(room, fontSize * fontScale));
  return partWords(lines.join(areWhole ? '\n' : ' '), lettersIn(share * room, fontSize * fontScale));
}

/** An amount and its currency stay on one line. */
const keepAmountsWhole = (text: TextProps['children']) =>
  typeof text === 'string' ? text.replaceAll(/(\d) (?=[€$£])/g, '$1\u00a0') : text;

/** A text in one of the bank's styles; `style` is for its place. */
export function ZynText({ as = 'body', style, children, ...props }: ZynTextProps) {
  const level = levels[as];
  const look = [TextStyles[as], style];
  const text = useParted({ as, style: look, children });
  return (
    <Text {...(level && { role: 'heading', 'aria-level': level })} {...props} style={look}>
      {keepAmountsWhole(text)}
    </Text>
  );
}
