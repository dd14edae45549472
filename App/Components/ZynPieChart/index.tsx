import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { G, PressablePath, Rect, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';
import { layOut, outlineOf, pointAt, radiusIn } from './geometry';
import type { Radius } from './geometry';

interface PieItem {
  key: string;
  value: number;
  color: string;
  /** Screen readers say this text, even if `labelComponent` replaces it or `hideLabel` hides it. */
  label?: string;
  labelComponent?: ReactNode;
  labelSize?: number;
  /** Hides the text of `label`, but not `labelComponent`. The label's place still reacts to presses. */
  hideLabel?: boolean;
}

interface ZynPieChartProps<Item extends PieItem> {
  data: Item[];
  outerRadius?: Radius;
  innerRadius?: Radius;
  /** Distance of the labels from the chart's centre. 0 places each label on its wedge. */
  labelRadius?: Radius;
  startAngle?: number;
  endAngle?: number;
  padAngle?: number;
  /** Width of the white lines between the wedges, in points. */
  padValue?: number;
  valueAccessor?: (record: { item: Item }) => number;
  sort?: (one: Item, other: Item) => number;
  minValueRendered?: number;
  onPress?: (item: Item) => void;
  onLabelPress?: (item: Item) => void;
  /** The style must set the chart's height. */
  style?: StyleProp<ViewStyle>;
}

const LETTER_WIDTH = 0.9;

export function ZynPieChart<Item extends PieItem>({ style, ...props }: ZynPieChartProps<Item>) {
  const [box, setBox] = useState<{ width: number; height: number }>();
  return (
    <View pointerEvents="box-none" style={style}>
      <View pointerEvents="box-none" style={styles.box} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
        {box && props.data.length > 0 && <Chart {...props} {...box} />}
      </View>
    </View>
  );
}

function Chart<Item extends PieItem>({
  data,
  width,
  height,
  outerRadius = 100,
  innerRadius = 0,
  labelRadius = 110,
  startAngle = 0,
  endAngle = 2 * Math.PI,
  padAngle,
  padValue = 0,
  valueAccessor = ({ item }) => item.value,
  sort = (one, other) => other.value - one.value,
  minValueRendered = 0,
  onPress,
  onLabelPress,
}: ZynPieChartProps<Item> & { width: number; height: number }) {
  const half = Math.min(width, height) / 2;
  const outer = radiusIn(half, outerRadius, half);
  const inner = radiusIn(half, innerRadius, 0);
  const wedges = layOut(data, {
    valueOf: (item) => valueAccessor({ item }),
    compare: sort,
    minimum: minValueRendered,
    startAngle,
    endAngle,
  });
  return (
    <>
      <Svg width={width} height={height} viewBox={`${-width / 2} ${-height / 2} ${width} ${height}`}>
        {wedges.map(({ item, ...wedge }) => (
          <PressablePath
            key={item.key}
            d={outlineOf(wedge, inner, outer, padAngle)}
            fill={item.color}
            onPress={onPress && (() => onPress(item))}
          />
        ))}
        {padValue > 0 &&
          wedges.length > 1 &&
          wedges.map(({ item, start }) => (
            <G key={item.key} transform={`rotate(${(start * 180) / Math.PI - 90})`}>
              <Rect
                x={-padValue / 2}
                y={-padValue / 2}
                width={outer + padValue / 2}
                height={padValue}
                fill={Palette.surface.main}
              />
            </G>
          ))}
      </Svg>
      {wedges
        .filter(({ value }) => value > 0)
        .map(({ item, start, end }) => {
          const { label = '', labelComponent, labelSize = 14, hideLabel } = item;
          const { x, y } = pointAt((start + end) / 2, radiusIn(half, labelRadius, (inner + outer) / 2));
          // Enlarges the label's touch area to 44 points, the size of a finger.
          const touchPadding = Math.max(0, (44 - labelSize) / 2);
          const leftShift = labelComponent ? labelSize / 2 : x > 0 ? 0 : (label.length * LETTER_WIDTH * labelSize) / 2;
          return (
            <Pressable
              key={item.key}
              role="button"
              aria-label={label}
              onPress={() => onLabelPress?.(item)}
              style={[
                styles.label,
                {
                  padding: touchPadding,
                  top: height / 2 + y - labelSize / 2 - touchPadding,
                  left: width / 2 + x - leftShift - touchPadding,
                },
              ]}
            >
              {labelComponent ??
                (!hideLabel && <Text style={[styles.labelText, { fontSize: labelSize }]}>{label}</Text>)}
            </Pressable>
          );
        })}
    </>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  label: { position: 'absolute', borderRadius: 10 },
  labelText: { fontFamily: 'Poppins-Regular', textAlign: 'center', color: Palette.text.error },
});
