import { Pressable, StyleSheet, View } from 'react-native';
import { ChoiceMark } from '../../../Components/ChoiceMark';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';

interface ZynOndevaCoverageCardProps {
  title: string;
  subTitle: string;
  /** Tells more without choosing the card. */
  link: string;
  onPressLink: () => void;
  /** These come from the group of choices. */
  selected?: boolean;
  onPress?: () => void;
}

/** One level of a coverage, to choose among others. */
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
    // As wide as the chosen card's, so that nothing moves.
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
});
