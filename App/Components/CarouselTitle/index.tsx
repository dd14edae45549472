import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { useIsTight } from '../useIsTight';
import { ZynDot } from '../ZynDot';
import { ZynText } from '../ZynText';

interface CarouselTitleProps {
  title?: string;
  counter?: number;
  showBtn?: boolean;
  btnTitle?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function CarouselTitle({ title, counter, showBtn, btnTitle, onPress, style }: CarouselTitleProps) {
  const isTight = useIsTight();
  return (
    <View style={[styles.row, isTight && styles.wrapping, style]}>
      <View style={[styles.heading, isTight && styles.whole]}>
        <ZynText as="heading" style={styles.title}>
          {title}
        </ZynText>
        {counter !== undefined && <ZynDot type="dark" size="big" counter={counter} />}
      </View>
      {showBtn && (
        <Pressable
          role="button"
          // Screen readers read buttons out of context: "Vedi tutti" alone doesn't say what it shows.
          aria-label={`${btnTitle}: ${title}`}
          onPress={onPress}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <ZynText as="link" style={styles.linkText}>
            {btnTitle}
          </ZynText>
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
    gap: Space.medium,
    minHeight: 44,
    marginTop: 10,
    marginBottom: 6,
    paddingHorizontal: Space.page,
  },
  heading: { flex: 3, flexDirection: 'row', alignItems: 'center', gap: 6 },
  wrapping: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  whole: { flexGrow: 0, flexShrink: 1, flexBasis: 'auto' },
  title: { flexShrink: 1, color: Palette.carousel.title.color },
  link: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  linkText: { textAlign: 'right', color: Palette.carousel.btnText.color },
});
