import { StyleSheet } from 'react-native';
import { ZynCardRate } from '../../../Components/ZynCardRate';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { Palette, Space, TextStyles } from '../../../Theme';
import { formatEuros, formatPercent } from '../../../Utils/amounts';
import { AT_ONCE, planKey } from './records';
import type { RepaymentPlan } from './records';

interface InstalmentOfferProps {
  /** The name of the group of plans for screen readers. */
  label: string;
  plans: RepaymentPlan[];
  /** A plan's `planKey`, or `AT_ONCE`. */
  selected?: string;
  onSelect: (choice: string) => void;
  disabled?: boolean;
  /** The three lines on a plan's card, below the monthly amount. Default: the rates and the total amount. */
  linesOf?: (plan: RepaymentPlan) => [rate: string, cost: string, due: string];
  /** Adds a card above the plans, to pay the full amount at once. */
  immediate?: { title: string; cents: number | null; text: string; disabled: boolean };
}

const defaultLines = ({ tan, taeg, totalCentAmount }: RepaymentPlan): [string, string, string] => [
  `TAN ${formatPercent(tan) ?? '-'}`,
  `Costo totale della promozione ${formatPercent(taeg) ?? '-'}`,
  `Importo totale dovuto ${formatEuros(totalCentAmount)}`,
];

export function InstalmentOffer(props: InstalmentOfferProps) {
  const { label, plans, selected, onSelect, disabled, linesOf = defaultLines, immediate } = props;
  const atOnce = immediate && (
    <ZynCardRate
      key={AT_ONCE}
      title={immediate.title}
      amount={immediate.cents ?? undefined}
      info={[{ text: immediate.text }]}
      disabled={immediate.disabled}
    />
  );
  const planCards = plans.map((plan) => {
    const { monthLife, monthlyCentAmount } = plan;
    const [rate, cost, due] = linesOf(plan);
    return (
      <ZynCardRate
        key={planKey(plan)}
        title={`${monthLife} rate`}
        disabled={disabled}
        amount={monthlyCentAmount ?? undefined}
        info={[{ text: rate }, { text: cost, customStyle: styles.cost }, { text: due }]}
      />
    );
  });
  const keys = plans.map(planKey);
  return (
    <ZynRadioGroup
      label={label}
      values={atOnce ? [AT_ONCE, ...keys] : keys}
      selected={selected}
      onChangeSelected={onSelect}
      style={styles.list}
    >
      {atOnce ? [atOnce, ...planCards] : planCards}
    </ZynRadioGroup>
  );
}

const styles = StyleSheet.create({
  list: { gap: Space.large },
  cost: { fontFamily: TextStyles.label.fontFamily, color: Palette.text.main },
});
