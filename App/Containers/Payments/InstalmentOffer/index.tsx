import { StyleSheet } from 'react-native';
import { ZynCardRate } from '../../../Components/ZynCardRate';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { Palette, Space, TextStyles } from '../../../Theme';
import { formatEuros, formatPercent } from '../../../Utils/amounts';
import type { RepaymentPlan } from './records';

interface InstalmentOfferProps {
  /** What the choice is about, for screen readers. */
  label: string;
  plans: RepaymentPlan[];
  /** How many months the chosen one lasts: that names it. */
  selected?: number | null;
  onSelect: (months: number | null | undefined) => void;
  /** None of the plans can be had. */
  disabled?: boolean;
  /** What stands below a plan's instalment: its rate, its cost and all that is due. */
  linesOf?: (plan: RepaymentPlan) => [rate: string, cost: string, due: string];
  /** To pay the whole at once stands among the plans, as one of no months. */
  immediate?: { title: string; cents: number | null; text: string; disabled: boolean };
}

const IMMEDIATE = 0;

const usualLines = ({ tan, taeg, totalCentAmount }: RepaymentPlan): [string, string, string] => [
  `TAN ${formatPercent(tan) ?? '-'}`,
  `Costo totale della promozione ${formatPercent(taeg) ?? '-'}`,
  `Importo totale dovuto ${formatEuros(totalCentAmount)}`,
];

/** The plans in which the bank lets a payment be paid back. */
export function InstalmentOffer(props: InstalmentOfferProps) {
  const { label, plans, selected, onSelect, disabled, linesOf = usualLines, immediate } = props;
  const atOnce = immediate && (
    <ZynCardRate
      key={IMMEDIATE}
      title={immediate.title}
      amount={immediate.cents ?? undefined}
      info={[{ text: immediate.text }]}
      disabled={immediate.disabled}
    />
  );
  const inMonths = plans.map((plan) => {
    const { monthLife, monthlyCentAmount } = plan;
    const [rate, cost, due] = linesOf(plan);
    return (
      <ZynCardRate
        key={monthLife}
        title={`${monthLife} rate`}
        disabled={disabled}
        amount={monthlyCentAmount ?? undefined}
        info={[{ text: rate }, { text: cost, customStyle: styles.cost }, { text: due }]}
      />
    );
  });
  const months = plans.map(({ monthLife }) => monthLife);
  return (
    <ZynRadioGroup
      label={label}
      values={atOnce ? [IMMEDIATE, ...months] : months}
      selected={selected}
      onChangeSelected={onSelect}
      style={styles.list}
    >
      {atOnce ? [atOnce, ...inMonths] : inMonths}
    </ZynRadioGroup>
  );
}

const styles = StyleSheet.create({
  list: { gap: Space.large },
  cost: { fontFamily: TextStyles.label.fontFamily, color: Palette.text.main },
});
