import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';

interface ZynDotProps {
  counter?: number | string;
  size?: 'small' | 'big';
  /** "dark" is for light backgrounds and uses the edition's colour. */
  type?: 'light' | 'dark';
  customBgColor?: string;
  customTextColor?: string;
}

const MAX_FONT_SCALE = 1.2;

export function ZynDot({ counter, size = 'small', type = 'light', customBgColor, customTextColor }: ZynDotProps) {
  const [background, textColor] =
    type === 'light' ? [Palette.surface.main, Palette.text.color] : [Palette.dot.backgroundColor, Palette.text.onColor];
  const { fontScale } = useWindowDimensions();
  const diameter = (size === 'big' ? 20 : 12) * Math.min(fontScale, MAX_FONT_SCALE);
  const disc = { minWidth: diameter, minHeight: diameter, backgroundColor: customBgColor ?? background };
  return (
    <View style={[styles.disc, size === 'big' ? styles.big : styles.small, disc]}>
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[size === 'big' ? styles.bigText : styles.smallText, { color: customTextColor ?? textColor }]}
      >
        {counter}
      </Text>
    </View>
  );
}

const text = { includeFontPadding: false, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: Radius.round },
  small: { paddingHorizontal: 2 },
  big: { paddingHorizontal: Space.tiny },
  smallText: { ...text, ...font('SemiBold', 9, 12) },
  bigText: { ...text, ...font('SemiBold', 12, 20) },
});
