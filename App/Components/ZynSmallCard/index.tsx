import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { formatMoney } from '../../Utils/amounts';
import { EditionIcons } from '../EditionIcons';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ZynSmallCardProps {
  /** The card's colour: 0 is white, any other number is the edition's colour. */
  type?: number;
  iconName?: IconName;
  iconColor?: string;
  textFirstLine?: string;
  textSecondLine?: string;
  hideRightIcon?: boolean;
  /**
   * For a coverage of the modular insurance policy: `price` is its level, e.g. "Medio", and `priceCost` its price in
   * euros a month.
   */
  ondeva?: { price: string; priceCost: number | string };
  /** The card looks disabled but still reacts to presses, e.g. to explain why it can't be chosen. */
  unselectable?: boolean;
  onCardPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const levelLabel = 'Livello di copertura';

export function ZynSmallCard({ type = 0, iconName, iconColor, hideRightIcon, ...props }: ZynSmallCardProps) {
  const { textFirstLine, textSecondLine, ondeva, unselectable } = props;
  const isFilled = type !== 0;
  // Few icons have a white variant, so icons on a coloured card are coloured white here.
  const shownIconColor = iconColor ?? (isFilled ? Palette.text.onColor : undefined);
  const text = [styles.text, isFilled && styles.textOnColor, unselectable && styles.textOff];
  const coverage = ondeva && `${ondeva.price}\n${formatMoney(ondeva.priceCost)} € al mese`;
  return (
    <Pressable
      role="button"
      // Screen readers get the text without soft hyphens.
      aria-label={[textFirstLine, textSecondLine, coverage && `${levelLabel}\n${coverage}`]
        .filter(Boolean)
        .join(' ')
        .replaceAll('\u00AD', '')}
      onPress={props.onCardPress}
      style={({ pressed }) => [
        styles.tile,
        isFilled && styles.filled,
        unselectable && styles.off,
        pressed && styles.pressed,
        props.style,
      ]}
    >
      <View style={styles.icons}>
        {iconName && <ZynIcon name={iconName} color={shownIconColor} width={32} height={32} fontSize={32} />}
        {!hideRightIcon && (
          <View style={styles.arrow}>
            <ZynIcon name={isFilled ? 'go_to_not_selected_trivex_white' : EditionIcons.arrowGo} />
          </View>
        )}
      </View>
      {/* The trailing spaces separate the last word of one line from the first word of the next. */}
      {!!textFirstLine && <ZynText style={text}>{textFirstLine} </ZynText>}
      {!!textSecondLine && <ZynText style={text}>{textSecondLine} </ZynText>}
      {!!coverage && (
        <View style={styles.coverage}>
          <Text style={styles.label}>{levelLabel} </Text>
          <ZynText as="label">{coverage}</ZynText>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    ...Palette.card.shadow,
    minHeight: 90,
    paddingTop: Space.tiny,
    paddingRight: Space.tiny,
    paddingBottom: Space.small,
    paddingLeft: Space.small,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  filled: Palette.smallCard.containerColor1,
  pressed: { opacity: 0.2 },
  icons: { flexDirection: 'row', alignItems: 'center', marginTop: Space.tiny, marginBottom: Space.tiny },
  arrow: { marginLeft: 'auto' },
  text: { ...font('Bold', 12, 17), paddingHorizontal: Space.tiny, color: Palette.smallCard.textColor0.color },
  off: { backgroundColor: Palette.surface.disabled },
  textOff: { color: Palette.text.disabled },
  coverage: { marginTop: 10, paddingHorizontal: Space.tiny },
  label: { ...font('Regular', 12, 16), color: Palette.text.secondary },
  textOnColor: { color: Palette.text.onColor },
});
