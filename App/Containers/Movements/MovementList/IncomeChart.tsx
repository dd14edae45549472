import { BarChart } from 'react-native-gifted-charts';
import { Palette } from '../../../Theme';

const HEIGHT = 133;

/** Two bars beside each other; the figures next to them say the same in numbers. */
export const IncomeChart = ({ income, expense }: { income: number; expense: number }) => (
  <BarChart
    data={[
      { value: income, frontColor: Palette.state.success },
      { value: expense, frontColor: Palette.line.main },
    ]}
    maxValue={Math.max(income, expense, 1)}
    width={68}
    height={HEIGHT}
    barWidth={16}
    barBorderRadius={8}
    spacing={20}
    initialSpacing={8}
    endSpacing={8}
    hideAxesAndRules
    hideYAxisText
    yAxisLabelWidth={0}
    xAxisLabelsHeight={0}
    disableScroll
    disablePress
  />
);
