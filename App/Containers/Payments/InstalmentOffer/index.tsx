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
}

/** The plans in which the bank lets a payment be paid back. */
export const InstalmentOffer = ({ label, plans, selected, onSelect }: InstalmentOfferProps) => (
  <ZynRadioGroup
    label={label}
    values={plans.map(({ monthLife }) => monthLife)}
    selected={selected}
    onChangeSelected={onSelect}
    style={styles.list}
  >
    {plans.map(({ monthLife, monthlyCentAmount, tan, taeg, totalCentAmount }) => (
      <ZynCardRate
        key={monthLife}
        title={`${monthLife} rate`}
        amount={monthlyCentAmount ?? undefined}
        info={[
          { text: `TAN ${formatPercent(tan) ?? '-'}` },
          { text: `Costo totale della promozione ${formatPercent(taeg) ?? '-'}`, customStyle: styles.cost },
          { text: `Importo totale dovuto ${formatAmount(totalCentAmount)} €` },
        ]}
      />
    ))}
  </ZynRadioGroup>
);

const styles = StyleSheet.create({
  list: { gap: Space.large },
  cost: { fontFamily: TextStyles.label.fontFamily, color: Palette.text.main },
});
