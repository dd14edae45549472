import { StyleSheet, Text, View } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynList } from '../../../Components/ZynList';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import { font, Palette } from '../../../Theme';
import { formatMoney } from '../../../Utils/amounts';
import { formatDate, printMonth } from '../../../Utils/dates';
import type { PayingCard } from './footprintService';
import { useMonth } from './useMonth';

const kilograms = (amount: number | string | undefined) => `${formatMoney(amount ?? 0)} kg`;

interface MonthViewProps {
  card: PayingCard;
  /** What to say of the current month beside the one before. */
  verdicts?: { better: string; worse: string };
}

/** A month's CO₂, in all and purchase by purchase. */
export function MonthView({ card, verdicts }: MonthViewProps) {
  const { start, month, hasFailed, retry, showBefore, showAfter, showMore } = useMonth(card);
  const date = new Date(start);
  return (
    <>
      <View style={styles.months}>
        <View style={styles.arrow}>
          {showBefore && <ZynIconButton name="icon-arrow-left" label="Mese precedente" onPress={showBefore} />}
        </View>
        <Text role="heading" style={styles.month}>
          {printMonth(date.getMonth())} {date.getFullYear()}
        </Text>
        <View style={styles.arrow}>
          {showAfter && <ZynIconButton name="icon-arrow-right" label="Mese successivo" onPress={showAfter} />}
        </View>
      </View>
      {!month && !hasFailed && <ZynListLoader />}
      {hasFailed && (
        <View style={styles.problem}>
          <Text style={styles.text}>Non riusciamo a leggere i dati di questo mese.</Text>
          <ZynButton buttonType="secondary" text="Riprova" onPress={retry} />
        </View>
      )}
      {month && (
        <>
          <View style={styles.total}>
            <Text style={styles.amount}>{kilograms(month.total)}</Text>
            <Text style={styles.text}>di CO₂ prodotti dai tuoi acquisti</Text>
          </View>
          {verdicts && !showAfter && month.total !== month.totalBefore && (
            <Text style={styles.text}>{month.total < month.totalBefore ? verdicts.better : verdicts.worse}</Text>
          )}
          {month.emissions.length === 0 && <Text style={styles.text}>Non ci sono acquisti in questo mese.</Text>}
          {month.emissions.map(({ carbonId, transactionDesc, insertDate, emission }, index) => (
            <ZynList
              key={carbonId ?? index}
              title={transactionDesc}
              description={formatDate(insertDate, true)}
              upTag={<Text style={styles.emission}>{kilograms(emission)}</Text>}
            />
          ))}
          {showMore && <ZynButton text="Mostra altri acquisti" onPress={showMore} />}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  months: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 44, minHeight: 44 },
  month: { ...font('Bold', 16, 24), flexShrink: 1, textAlign: 'center', color: Palette.text.main },
  total: {
    alignItems: 'center',
    marginVertical: 16,
    padding: 20,
    borderRadius: 16,
    backgroundColor: Palette.tint.soft,
  },
  amount: { ...font('Bold', 32, 44), color: Palette.text.main },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
  problem: { gap: 16, marginTop: 16 },
  emission: { ...font('SemiBold', 14, 20), color: Palette.text.main },
});
