import { Pressable, StyleSheet, View } from 'react-native';
import { ChoiceMark } from '../../../Components/ChoiceMark';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';

interface ZynOndevaCoverageCardProps {
  title: string;
  subTitle: string;
  /** The text of a link that explains the level. Pressing the link doesn't select the card. */
  link: string;
  onPressLink: () => void;
  /** `ZynRadioGroup` sets `selected` and `onPress`. */
  selected?: boolean;
  onPress?: () => void;
}

export function ZynOndevaCoverageCard(props: ZynOndevaCoverageCardProps) {
  const { title, subTitle, link, onPressLink, selected = false, onPress } = props;
  return (
    <View style={[styles.card, selected ? Palette.card.containerSelected : Palette.card.shadow]}>
      <Pressable
        role="radio"
        aria-checked={selected}
        aria-label={`${title} ${subTitle}`}
        onPress={onPress}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <ZynText as="label">{title}</ZynText>
          <ZynText as="label">{subTitle}</ZynText>
        </View>
        <ChoiceMark checked={selected} />
      </Pressable>
      <TextLink text={link} onPress={onPressLink} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: Space.large,
    paddingBottom: Space.tiny,
    // As wide as the border of a selected card, so that nothing moves when the selection changes.
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
});
