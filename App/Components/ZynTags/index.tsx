import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';

export const TagType = { ok: 'ok', ko: 'ko', block: 'block', rateal: 'rateal', progress: 'progress' } as const;
export type TagType = keyof typeof TagType;

interface ZynTagsProps {
  text?: string;
  /** Without a type the tag has no coloured background. */
  type?: TagType;
  style?: StyleProp<TextStyle>;
}

export function ZynTags({ text, type, style }: ZynTagsProps) {
  const { backgroundColor, color } = Palette.tag[type ?? 'none'];
  return (
    <View style={[{ backgroundColor }, type && styles.pill]}>
      <Text style={[styles.text, { color }, style]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { minWidth: 74, minHeight: 24, borderRadius: Radius.round },
  text: { ...font('Medium', 12, 20), paddingVertical: 2, paddingHorizontal: Space.small, textAlign: 'center' },
});
