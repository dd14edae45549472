import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { formatMoney } from '../../Utils/amounts';
import { EditionIcons } from '../EditionIcons';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ZynSmallCardProps {
  /** 0 is the white tile, any other the one in the edition's colour. */
  type?: number;
  iconName?: IconName;
  iconColor?: string;
  textFirstLine?: string;
  textSecondLine?: string;
  hideRightIcon?: boolean;
  /** A coverage of the modular policy, with its level and its price in euros a month. */
  ondeva?: { price: string; priceCost: number | string };
  /** Looks as if it could not be chosen; a press may still explain why. */
  unselectable?: boolean;
  onCardPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const level = 'Livello di copertura';

/** A small tile that leads somewhere. */
export function ZynSmallCard({ type = 0, iconName, iconColor, hideRightIcon, ...props }: ZynSmallCardProps) {
  const { textFirstLine, textSecondLine, ondeva, unselectable } = props;
  const isFilled = type !== 0;
  // Few pictures have a white one beside them.
  const ink = iconColor ?? (isFilled ? Palette.text.onColor : undefined);
  const text = [styles.text, isFilled && styles.textOnColor, unselectable && styles.textOff];
  const coverage = ondeva && `${ondeva.price}\n${formatMoney(ondeva.priceCost)} € al mese`;
  return (
    <Pressable
      role="button"
      // Without the marks that say where a long word may be parted.
      aria-label={[textFirstLine, textSecondLine, coverage && `${level}\n${coverage}`]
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
        {iconName && <ZynIcon name={iconName} color={ink} width={32} height={32} fontSize={32} />}
        {!hideRightIcon && (
          <View style={styles.arrow}>
            <ZynIcon name={isFilled ? 'go_to_not_selected_trivex_white' : EditionIcons.arrowGo} />
          </View>
        )}
      </View>
      {/* The blanks keep the lines' words apart, as the label does. */}
      {!!textFirstLine && <ZynText style={text}>{textFirstLine} </ZynText>}
      {!!textSecondLine && <ZynText style={text}>{textSecondLine} </ZynText>}
      {!!coverage && (
        <View style={styles.coverage}>
          <Text style={styles.label}>{level} </Text>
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
