import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZynDot } from '../../../Components/ZynDot';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynList } from '../../../Components/ZynList';
import { ZynPriceTag } from '../../../Components/ZynPriceTag';
import { ZynText } from '../../../Components/ZynText';
import { ZynTransactionAccordion } from '../../../Components/ZynTransactionAccordion';
import { Palette, Radius, Space } from '../../../Theme';
import { formatEuros, formatPercent } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import type { RepaymentPlan } from '../../Payments/InstalmentOffer/records';
import { keyOf } from '../CreditLine/movements';
import type { InstalableMovement } from '../CreditLine/movements';
import { texts } from './texts';

const { choice, recap } = texts;

export const MovementRow = ({ movement }: { movement: InstalableMovement }) => (
  <ZynList
    title={movement.descForView}
    date={movement.executionDate}
    description={movement.counterparty}
    amount={movement.amount}
    hideBottomLine
  />
);

interface TransactionCheckboxProps {
  movement: InstalableMovement;
  checked: boolean;
  onPress: () => void;
}

export function TransactionCheckbox({ movement, checked, onPress }: TransactionCheckboxProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={onPress}
      style={({ pressed }) => [styles.row, checked && styles.ticked, pressed && styles.pressed]}
    >
      <ZynIcon
        name={checked ? 'icon-form-checkbox-filled' : 'icon-form-checkbox-empty'}
        fontSize={28}
        color={checked ? Palette.text.color : Palette.text.secondary}
      />
      <View style={styles.movement}>
        <View style={[styles.text, { minWidth: 100 * fontScale }]}>
          <ZynText as="label">{movement.descForView}</ZynText>
          <ZynText as="caption" style={checked && styles.onTicked}>
            {printDate(movement.executionDate)}
          </ZynText>
          {!!movement.counterparty && (
            <ZynText as="caption" style={checked && styles.onTicked}>
              {movement.counterparty}
            </ZynText>
          )}
        </View>
        <View style={styles.amount}>
          <ZynPriceTag amount={movement.amount} firstType="movement" secondType="movement" />
        </View>
      </View>
    </Pressable>
  );
}

interface TotalProps {
  isTotalReached: boolean;
  total: number;
  count: number;
}

/** The sum of the ticked movements, and whether it reaches the bank's minimum. */
export const Total = ({ isTotalReached, total, count }: TotalProps) => (
  <View aria-live="polite" style={styles.total}>
    <View style={styles.line}>
      <View style={styles.state}>
        <ZynText as="label">{isTotalReached ? choice.reached : choice.notReached}</ZynText>
        {isTotalReached && (
          <ZynIcon name="icon-state-success-simple" width={20} height={20} color={Palette.state.success} />
        )}
      </View>
      <ZynPriceTag amount={total} firstType="medium" secondType="small" />
    </View>
    <ZynText as="caption">{choice.selected(count)}</ZynText>
  </View>
);

interface ChosenMovementsProps {
  movements: InstalableMovement[];
  label: string;
  /** If set, several movements are listed one by one, with this label beside their sum. */
  totalLabel?: string;
}

/** Shows the movements of an instalment plan: a single one in full, several as a number and a sum. */
export function ChosenMovements({ movements, label, totalLabel }: ChosenMovementsProps) {
  const [first, ...more] = movements;
  if (!first) return null;
  if (more.length === 0) return <MovementRow movement={first} />;
  const cents = movements.reduce((all, { amount }) => all + amount, 0);
  const total = <ZynPriceTag amount={cents} firstType="medium" secondType="small" />;
  return (
    <View>
      <View style={styles.line}>
        <View style={styles.state}>
          <ZynText as="label">{label}</ZynText>
          <ZynDot type="dark" size="big" counter={movements.length} />
        </View>
        {!totalLabel && total}
      </View>
      {!!totalLabel && (
        <>
          {movements.map((movement) => (
            <ZynTransactionAccordion
              key={keyOf(movement)}
              description={movement.counterparty || movement.descForView}
              date={movement.executionDate}
              amount={movement.amount}
            />
          ))}
          <View style={[styles.line, styles.sum]}>
            <ZynText as="label">{totalLabel}</ZynText>
            {total}
          </View>
        </>
      )}
    </View>
  );
}

/** The interest rates and the total of a plan. A plan without `tan` is free of interest. */
export const linesOf = ({ tan, taeg, totalCentAmount }: RepaymentPlan): [string, string, string] => [
  `${recap.tan} ${formatPercent(tan ?? 0)}`,
  `${recap.taeg} ${formatPercent(taeg) ?? '-'}`,
  `${recap.due} ${formatEuros(totalCentAmount)}`,
];

export const Plan = ({ plan }: { plan: RepaymentPlan }) => (
  <View>
    <View style={styles.line}>
      <ZynText as="label">{`${plan.monthLife} rate`}</ZynText>
      <ZynPriceTag amount={plan.monthlyCentAmount} firstType="medium" secondType="small" />
    </View>
    {linesOf(plan).map((line) => (
      <ZynText key={line}>{line}</ZynText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.small,
    minHeight: 64,
    marginTop: Space.small,
    padding: Space.small,
    borderRadius: Radius.small,
  },
  ticked: { backgroundColor: Palette.tint.selected },
  onTicked: { color: Palette.text.color },
  pressed: { opacity: 0.6 },
  // With a large font, the amount moves below the text.
  movement: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Space.small },
  text: { flex: 1 },
  amount: { marginLeft: 'auto' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  // An opaque background down to the button hides the movements that scroll behind the total.
  total: {
    paddingTop: Space.small,
    paddingBottom: Space.medium,
    marginBottom: -Space.medium,
    backgroundColor: Palette.surface.main,
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: Space.small },
  sum: { marginTop: Space.medium },
});
