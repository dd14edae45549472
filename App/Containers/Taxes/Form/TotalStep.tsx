import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { dayRules } from '../../Payments/executionDay';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { taxDayProblem } from './taxDay';
import type { TaxDays } from './taxDay';
import { texts } from './texts';

interface TotalStepProps {
  cents: number;
  problem?: string;
  day: number;
  days: TaxDays;
  onChange: (changed: { day: number }) => void;
}

export const TotalStep = ({ cents, problem, day, days, onChange }: TotalStepProps) => (
  <View style={styles.total}>
    <PaymentRecap sections={[{ rows: [[texts.total.label, formatEuros(cents)]] }]} />
    {problem !== undefined && <ZynText>{problem}</ZynText>}
    <ExecutionDate
      label={texts.total.day}
      rule={dayRules.tax}
      day={day}
      onChange={(next) => onChange({ day: next })}
      problem={taxDayProblem(day, days)}
    />
  </View>
);

const styles = StyleSheet.create({ total: { gap: Space.large } });
