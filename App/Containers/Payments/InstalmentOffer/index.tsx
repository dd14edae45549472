import { StyleSheet } from 'react-native';
import { ZynCardRate } from '../../../Components/ZynCardRate';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { Palette, Space, TextStyles } from '../../../Theme';
import { formatAmount, formatPercent } from '../../../Utils/amounts';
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
  /** To pay the whole at once stands among the plans, as one of no months. */
  immediate?: { title: string; cents: number | null; text: string; disabled: boolean };
}

const IMMEDIATE = 0;

/** The plans in which the bank lets a payment be paid back. */
export function InstalmentOffer({ label, plans, selected, onSelect, disabled, immediate }: InstalmentOfferProps) {
  const atOnce = immediate && (
    <ZynCardRate
      key={IMMEDIATE}
      title={immediate.title}
      amount={immediate.cents ?? undefined}
      info={[{ text: immediate.text }]}
      disabled={immediate.disabled}
    />
  );
  const inMonths = plans.map(({ monthLife, monthlyCentAmount, tan, taeg, totalCentAmount }) => (
    <ZynCardRate
      key={monthLife}
      title={`${monthLife} rate`}
      disabled={disabled}
      amount={monthlyCentAmount ?? undefined}
      info={[
        { text: `TAN ${formatPercent(tan) ?? '-'}` },
        { text: `Costo totale della promozione ${formatPercent(taeg) ?? '-'}`, customStyle: styles.cost },
        { text: `Importo totale dovuto ${formatAmount(totalCentAmount)} €` },
      ]}
    />
  ));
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
