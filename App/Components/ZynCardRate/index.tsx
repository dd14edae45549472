import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { ChoiceMark } from '../ChoiceMark';
import { ZynPriceTag } from '../ZynPriceTag';
import { ZynText } from '../ZynText';

interface ZynCardRateProps {
  title?: string;
  titleCustomStyle?: StyleProp<TextStyle>;
  /** The amount of an instalment, in cents. */
  amount?: number;
  info?: { text: string; customStyle?: StyleProp<TextStyle> }[];
  selected?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An instalment plan that the customer can choose. */
export function ZynCardRate(props: ZynCardRateProps) {
  const { title, amount, info = [], selected = false, disabled = false, onPress } = props;
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.card,
        selected ? Palette.card.containerSelected : Palette.card.shadow,
        disabled && styles.disabled,
        props.style,
      ]}
    >
      <View style={styles.top}>
        <Text style={[styles.title, disabled && styles.disabledTitle, props.titleCustomStyle]}>{title}</Text>
        <View style={styles.price}>
          <ZynPriceTag
            amount={amount}
            firstType="movement"
            secondType="small"
            secondStyle={selected && styles.onSelected}
          />
          <ChoiceMark checked={selected} disabled={disabled} />
        </View>
      </View>
      {info.map(({ text, customStyle }) => (
        <ZynText key={text} as="caption" style={[selected && styles.onSelected, customStyle]}>
          {text}
        </ZynText>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: Space.large,
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  /** The default grey text is unreadable on a selected card. */
  onSelected: { color: Palette.text.color },
  disabled: { backgroundColor: Palette.surface.disabled },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: Space.medium,
    marginBottom: 3,
  },
  price: { flexDirection: 'row', alignItems: 'center', gap: Space.medium, marginLeft: 'auto' },
  title: { ...font('Bold', 12, 20), letterSpacing: 1, color: Palette.text.main },
  disabledTitle: { color: Palette.text.strong },
});
