import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette, Radius, Space } from '../../Theme';
import { ZynText } from '../ZynText';
import { ChoiceMark } from '../ChoiceMark';

interface ZynCardElencoPuntatoProps {
  title?: string;
  caratteristiche?: string[];
  selected?: boolean;
  disabled?: boolean;
  /** Explains why the card can't be chosen. A disabled card shows this text instead of the list. */
  textForDisabledCard?: string;
  onPress?: () => void;
  noShadow?: boolean;
  /** Draws nothing, but `ZynRadioGroup` still counts the card, so the other options keep their values. */
  hideCard?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ZynCardElencoPuntato(props: ZynCardElencoPuntatoProps) {
  const { title, caratteristiche = [], selected = false, disabled = false, noShadow, onPress, style } = props;
  if (props.hideCard) return null;
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.card,
        disabled && styles.disabled,
        selected && Palette.card.containerSelected,
        !selected && !disabled && !noShadow && Palette.card.shadow,
        style,
      ]}
    >
      <View style={styles.top}>
        <ZynText as="label" style={styles.title}>
          {title}
        </ZynText>
        <ChoiceMark checked={selected} disabled={disabled} />
      </View>
      <View style={[styles.divider, selected && styles.selectedDivider, disabled && styles.disabledDivider]} />
      {disabled ? (
        <ZynText as="caption" style={styles.text}>
          {props.textForDisabledCard}
        </ZynText>
      ) : (
        caratteristiche.map((text) => (
          <View key={text} style={styles.point}>
            <View style={styles.dot} />
            <ZynText as="caption" style={[styles.text, styles.pointText]}>
              {text}
            </ZynText>
          </View>
        ))
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingVertical: Space.medium,
    paddingHorizontal: Space.page,
    // The transparent border is as wide as a selected card's border, so selecting a card moves nothing.
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  disabled: { backgroundColor: Palette.surface.soft },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Space.medium },
  title: { flexShrink: 1, color: Palette.text.strong },
  divider: { height: 1, marginTop: Space.medium, marginBottom: Space.medium, backgroundColor: Palette.line.soft },
  selectedDivider: { marginTop: 10, backgroundColor: Palette.line.onSelected },
  disabledDivider: { marginTop: 10, backgroundColor: Palette.line.disabled },
  point: { flexDirection: 'row' },
  dot: {
    width: 6,
    height: 6,
    marginTop: 7,
    marginRight: Space.small,
    borderRadius: 3,
    backgroundColor: Palette.primaryBackgroundColor,
  },
  text: { color: Palette.text.main },
  pointText: { flexShrink: 1 },
});
