import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../Theme';

export function IncomeChart({ income, expense }: { income: number; expense: number }) {
  const heightOf = (amount: number) => `${(100 * amount) / Math.max(income, expense, 1)}%` as const;
  return (
    <View aria-hidden style={styles.chart}>
      <View style={[styles.bar, { height: heightOf(income), backgroundColor: Palette.state.success }]} />
      <View style={[styles.bar, { height: heightOf(expense), backgroundColor: Palette.line.main }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { width: 68, height: 133, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 20 },
  bar: { width: 16, borderRadius: 8 },
});
