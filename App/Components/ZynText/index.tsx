import { Text, useWindowDimensions } from 'react-native';
import type { TextProps } from 'react-native';
import { TextStyles } from '../../Theme';
import { partWords } from '../../Utils/syllables';

interface ZynTextProps extends TextProps {
  /** What the text is for: its size, weight and colour follow. Titles and headings are such to screen readers, too. */
  as?: keyof typeof TextStyles;
}

const levels: Partial<Record<keyof typeof TextStyles, number>> = { title: 1, heading: 2 };

const isText = (part: unknown) => typeof part === 'string' || typeof part === 'number';

/** On narrow phones and with large letters a long word is wider than its line: it is parted at a syllable. */
function useParted(children: TextProps['children']): TextProps['children'] {
  const { width, fontScale } = useWindowDimensions();
  const parts = Array.isArray(children) ? children : [children];
  return width / fontScale < 360 && parts.every(isText) ? partWords(parts.join('')) : children;
}

/** A text in one of the bank's styles; `style` is for its place. */
export function ZynText({ as = 'body', style, children, ...props }: ZynTextProps) {
  const level = levels[as];
  const text = useParted(children);
  return (
    <Text {...(level && { role: 'heading', 'aria-level': level })} {...props} style={[TextStyles[as], style]}>
      {text}
    </Text>
  );
}
