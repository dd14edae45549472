import { StyleSheet, Text } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { font, Palette } from '../../Theme';
import { formatAmount } from '../../Utils/amounts';

export type PriceLook = 'movement' | 'max' | 'big' | 'medium' | 'small';

export interface ZynPriceTagProps {
  /** Cents. What is no number is drawn as "-". */
  amount?: number | string | null;
  /** The look of the whole euros. */
  firstType?: PriceLook;
  /** The look of what follows them. */
  secondType?: PriceLook;
  firstStyle?: StyleProp<TextStyle>;
  secondStyle?: StyleProp<TextStyle>;
  /** A "-" before the amount. */
  repayment?: boolean;
  /** A "+" before positive amounts, and colours by sign. */
  posSignedAmount?: boolean;
  /** With `posSignedAmount`: negative amounts in red. */
  conto?: boolean;
  hideAmount?: boolean;
  percentuale?: boolean;
}

function signOf(cents: number, { repayment, posSignedAmount }: ZynPriceTagProps): string {
  if (repayment) return cents < 0 ? '' : '-';
  return posSignedAmount && cents > 0 ? '+' : '';
}

function colourOf(cents: number, { posSignedAmount, conto }: ZynPriceTagProps): string {
  if (!posSignedAmount) return Palette.text.main;
  if (cents >= 0) return Palette.state.success;
  return conto ? Palette.state.error : Palette.text.main;
}

/** An amount, its euros larger than its cents. */
export function ZynPriceTag(props: ZynPriceTagProps) {
  const { amount, firstType, secondType, firstStyle, secondStyle, hideAmount, percentuale } = props;
  const cents = amount === undefined ? NaN : Number(amount);
  if (Number.isNaN(cents)) return <Text style={[firstType && firsts[firstType], firstStyle]}>-</Text>;
  const [whole, decimals] = formatAmount(cents).split(',');
  const movement = { color: colourOf(cents, props) };
  return (
    <Text
      // Large already: letters that grow further would break the amount.
      maxFontSizeMultiplier={firstType === 'max' ? 1.3 : undefined}
      style={[firstType && firsts[firstType], firstType === 'movement' && movement, firstStyle]}
    >
      {hideAmount ? '****' : `${signOf(cents, props)}${whole}`}
      <Text style={[secondType && seconds[secondType], secondType === 'movement' && movement, secondStyle]}>
        {`,${decimals}\u00a0${percentuale ? '%' : '€'}`}
      </Text>
    </Text>
  );
}

const shared = {
  max: { ...font('SemiBold', 32, 40), color: Palette.text.main },
  big: { ...font('Regular', 21, 40), color: Palette.text.main },
  medium: { ...font('SemiBold', 18, 24), color: Palette.text.secondary },
  small: { ...font('Regular', 14), color: Palette.text.secondary },
};

const firsts = StyleSheet.create({ ...shared, movement: { ...font('SemiBold', 14, 20), textAlign: 'right' } });
const seconds = StyleSheet.create({ ...shared, movement: font('Regular', 12, 20) });
