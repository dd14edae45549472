import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { InstalmentOffer } from '../../Payments/InstalmentOffer';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { PAID_AT_ONCE } from './useBillOffer';
import type { BillOffer } from './useBillOffer';

interface BillInstalmentsProps {
  offer: BillOffer;
  cents: number | null;
  day: number;
  /** `movement`: the kind of payment. `atOnce`: shown if the amount is too small for instalments. */
  words: { movement: string; atOnce: string };
}

export function BillInstalments({ offer, cents, day, words }: BillInstalmentsProps) {
  const { notice } = offer;
  if (offer.isBlocked) return <Lines texts={[notice, 'Tocca su annulla e ripeti la procedura']} />;
  if (offer.isSmall) return <Lines texts={[words.atOnce, notice]} />;
  return (
    <View style={styles.step}>
      <PaymentRecap
        sections={[
          {
            rows: [
              ['Data', printDate(day)],
              ['Movimento', words.movement],
              ['Importo', formatEuros(cents)],
            ],
          },
        ]}
      />
      <ZynText as="heading">Scegli la rata</ZynText>
      <InstalmentOffer
        label="Scegli la rata"
        plans={offer.plans}
        selected={offer.choice}
        onSelect={offer.choose}
        disabled={offer.plansDisabled}
        immediate={{
          title: PAID_AT_ONCE,
          cents,
          text: "L'intero importo del bollettino sarà\nprelevato dal tuo conto",
          disabled: offer.immediateDisabled,
        }}
      />
      <Lines texts={[notice]} />
    </View>
  );
}

const Lines = ({ texts }: { texts: (string | undefined)[] }) => (
  <View style={styles.lines}>
    {texts.filter(Boolean).map((text) => (
      <ZynText key={text}>{text}</ZynText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  step: { gap: Space.large },
  lines: { gap: Space.medium },
});
