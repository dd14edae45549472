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
import type { InstalableMovement } from '../CreditLine/movements';
import { texts } from './texts';
import { keyOf } from './useTolvenaInstallmentsScreen';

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

/** A movement to tick, anywhere on its row. */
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

/** How far the ticked movements are from what the bank wants them to make together. */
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
  /** With it several movements are listed, their sum below them. */
  totalLabel?: string;
}

/** What is paid in instalments: the one movement, or how many there are and what they make together. */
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

/** A plan's conditions. Plans without a rate are free of interest. */
export const linesOf = ({ tan, taeg, totalCentAmount }: RepaymentPlan): [string, string, string] => [
  `${recap.tan} ${formatPercent(tan ?? 0)}`,
  `${recap.taeg} ${formatPercent(taeg) ?? '-'}`,
  `${recap.due} ${formatEuros(totalCentAmount)}`,
];

/** What is to be paid back, and when. */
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
  // With large letters the amount goes under the text.
  movement: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Space.small },
  text: { flex: 1 },
  amount: { marginLeft: 'auto' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  // On a ground of its own, down to the button: what scrolls away beneath it would show between its lines.
  total: {
    paddingTop: Space.small,
    paddingBottom: Space.medium,
    marginBottom: -Space.medium,
    backgroundColor: Palette.surface.main,
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: Space.small },
  sum: { marginTop: Space.medium },
});
