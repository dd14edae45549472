import { StyleSheet, Text } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { font, Palette } from '../../Theme';
import { formatAmount } from '../../Utils/amounts';

export type PriceLook = 'movement' | 'max' | 'big' | 'medium' | 'small';

export interface ZynPriceTagProps {
  /** The amount in cents. Null is shown as 0, and undefined or a text that is not a number as "-". */
  amount?: number | string | null;
  /** The text style of an amount's whole euros. */
  firstType?: PriceLook;
  /** The text style of an amount's cents and currency sign. */
  secondType?: PriceLook;
  firstStyle?: StyleProp<TextStyle>;
  secondStyle?: StyleProp<TextStyle>;
  /** Puts a "-" before the amount. */
  repayment?: boolean;
  /** Puts a "+" before positive amounts. In the text style "movement", also colours amounts by their sign. */
  posSignedAmount?: boolean;
  /** With `posSignedAmount`: shows negative amounts in red. */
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

export function ZynPriceTag(props: ZynPriceTagProps) {
  const { amount, firstType, secondType, firstStyle, secondStyle, hideAmount, percentuale } = props;
  const cents = amount === undefined ? NaN : Number(amount);
  if (Number.isNaN(cents)) return <Text style={[firstType && firsts[firstType], firstStyle]}>-</Text>;
  const [whole, decimals] = formatAmount(cents).split(',');
  const movement = { color: colourOf(cents, props) };
  return (
    <Text
      // The largest style may grow only a little with the phone's text size, or the amount would break into two lines.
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
