import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';
import { texts } from './texts';

const { countdown } = texts;

const secondsTo = (end: number) => Math.round((end - Date.now()) / 1000);

/** Shows how long the loan offer is still valid. `end` is a timestamp in ms. */
export function Countdown({ end }: { end: number }) {
  const [left, setLeft] = useState(() => secondsTo(end));
  useEffect(() => {
    const timer = setInterval(() => setLeft(secondsTo(end)), 1000);
    return () => clearInterval(timer);
  }, [end]);
  const minutes = Math.floor(left / 60);
  const parts: [number, string][] = [
    [Math.floor(minutes / 1440), countdown.days],
    [Math.floor(minutes / 60) % 24, countdown.hours],
    [minutes % 60, countdown.minutes],
  ];
  return (
    <View style={styles.box}>
      <ZynText>{left > 0 ? countdown.left : countdown.over}</ZynText>
      {left > 0 &&
        parts.map(([count, unit]) => (
          <ZynText key={unit}>
            <ZynText as="label">{count}</ZynText>
            {` ${unit}`}
          </ZynText>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.small,
    marginBottom: Space.medium,
    padding: Space.small,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.soft,
  },
});
