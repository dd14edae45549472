import { createElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { lateModule } from '../../../Components/lateModule';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynPriceTag } from '../../../Components/ZynPriceTag';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { font, Palette, Space } from '../../../Theme';
import { texts } from './texts';

const { chart } = texts;

const useChart = lateModule(() => import('./IncomeChart'));

interface IncomeDrawerProps {
  visible: boolean;
  onClose: () => void;
  /** Cents of the last thirty days, both from zero up. */
  income: number;
  expense: number;
  trackingPath: PageName;
}

/** What came in and what went out lately, side by side. */
export function IncomeDrawer({ visible, onClose, income, expense, trackingPath }: IncomeDrawerProps) {
  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      multipleScreens
      cancelText=" "
      label={chart.title}
      textConfirmButton="Ok, capito"
      trackingPath={trackingPath}
      trackingStepName={chart.title}
      childrenStyle={styles.content}
    >
      <ZynText as="title">{chart.title}</ZynText>
      <ZynText as="caption">{chart.period}</ZynText>
      <View style={styles.row}>
        <Figure label={chart.income} amount={income} sign="+" color={Palette.state.success} />
        <Chart income={income} expense={expense} />
        <Figure label={chart.expense} amount={expense} sign="-" color={Palette.text.main} />
      </View>
      <View style={styles.difference}>
        <Figure label={chart.difference} amount={income - expense} color={Palette.text.main} />
      </View>
    </ZynDrawer>
  );
}

function Chart(figures: { income: number; expense: number }) {
  const chart = useChart();
  return <View style={styles.chart}>{chart && createElement(chart.IncomeChart, figures)}</View>;
}

const Figure = ({
  label,
  amount,
  sign = '',
  color,
}: {
  label: string;
  amount: number;
  sign?: string;
  color: string;
}) => (
  <View style={styles.figure}>
    <ZynText as="caption" style={styles.text}>
      {label}
    </ZynText>
    <Text style={[styles.sign, { color }]}>
      {amount ? sign : ''}
      <ZynPriceTag
        amount={amount}
        firstType="medium"
        secondType="small"
        firstStyle={{ color }}
        secondStyle={{ color }}
      />
    </Text>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.page },
  text: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.medium,
    marginVertical: Space.huge,
  },
  chart: { width: 68, height: 133 },
  figure: { flexGrow: 1, alignItems: 'center', gap: Space.tiny },
  sign: { ...font('SemiBold', 18, 24), textAlign: 'center' },
  difference: {
    flexDirection: 'row',
    paddingVertical: Space.page,
    borderTopWidth: 1,
    borderTopColor: Palette.line.main,
  },
});
