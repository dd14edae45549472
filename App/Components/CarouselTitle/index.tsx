import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynDot } from '../ZynDot';

interface CarouselTitleProps {
  title?: string;
  counter?: number;
  showBtn?: boolean;
  btnTitle?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The heading above a carousel or a section of the home. */
export function CarouselTitle({ title, counter, showBtn, btnTitle, onPress, style }: CarouselTitleProps) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.heading}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {counter !== undefined && <ZynDot type="dark" size="big" counter={counter} />}
      </View>
      {showBtn && (
        <Pressable
          role="button"
          // "Vedi tutti" alone says nothing out of its place.
          aria-label={`${btnTitle}: ${title}`}
          onPress={onPress}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>{btnTitle}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    marginTop: 10,
    marginBottom: 6,
    paddingHorizontal: 20,
  },
  heading: { flex: 3, flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { ...font('Bold', 16, 24), flexShrink: 1, color: Palette.carousel.title.color },
  link: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  linkText: {
    ...font('Bold', 14, 20),
    textAlign: 'right',
    textDecorationLine: 'underline',
    color: Palette.carousel.btnText.color,
  },
});
