import { StyleSheet, Text, View } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';

interface ZynDotProps {
  counter?: number | string;
  size?: 'small' | 'big';
  /** "dark": in the edition's colour, for a light ground. */
  type?: 'light' | 'dark';
  customBgColor?: string;
  customTextColor?: string;
}

/** A number in a small disc. */
export function ZynDot({ counter, size = 'small', type = 'light', customBgColor, customTextColor }: ZynDotProps) {
  const [ground, ink] =
    type === 'light' ? [Palette.surface.main, Palette.text.color] : [Palette.dot.backgroundColor, Palette.text.onColor];
  return (
    <View style={[styles[size], { backgroundColor: customBgColor ?? ground }]}>
      <Text
        maxFontSizeMultiplier={1.2}
        style={[size === 'big' ? styles.bigText : styles.smallText, { color: customTextColor ?? ink }]}
      >
        {counter}
      </Text>
    </View>
  );
}

const disc = { alignItems: 'center', justifyContent: 'center' } as const;
const text = { includeFontPadding: false, textAlign: 'center' } as const;

// Round for one digit, longer for more.
const styles = StyleSheet.create({
  small: { ...disc, minWidth: 12, minHeight: 12, borderRadius: Radius.round, paddingHorizontal: 2 },
  big: { ...disc, minWidth: 20, minHeight: 20, borderRadius: Radius.round, paddingHorizontal: Space.tiny },
  smallText: { ...text, ...font('SemiBold', 9, 12) },
  bigText: { ...text, ...font('SemiBold', 12, 20) },
});
