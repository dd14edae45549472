import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { Circle, Path, Svg } from '../../Assets/svg';
import { Palette } from '../../Theme';

const FRAMES = 90;
const FRAMES_PER_SECOND = 60;

/** The progress of an animation that runs between two frames: from 0 to 1. */
const progress = (frame: number, from: number, to: number) => Math.min(Math.max((frame - from) / (to - from), 0), 1);

const ease = Easing.inOut(Easing.ease);

const RING = { d: 'M151.4 21.2A98 98 0 0 0 68.6 198.8A98 98 0 0 0 151.4 21.2', length: 615.8 };
const TICK = { d: 'M87 120L104 137L149 94', length: 86.3 };

/** Draws only the first part of a line: `part` is from 0 (nothing) to 1 (the whole line). */
const partOfLine = ({ d, length }: typeof RING, part: number) => ({
  d,
  strokeDasharray: `${length * part} ${length}`,
});

export function SuccessAnimation({ width = 104 }: { width?: number }) {
  const [frame, setFrame] = useState(0);
  useEffect(() => {
    const clock = new Animated.Value(0);
    clock.addListener(({ value }) => setFrame(value));
    const duration = (FRAMES / FRAMES_PER_SECOND) * 1000;
    const play = Animated.timing(clock, { toValue: FRAMES, duration, easing: Easing.linear, useNativeDriver: false });
    play.start();
    return () => play.stop();
  }, []);

  const ring = ease(progress(frame, 0, 90));
  const tick = ease(progress(frame, 60, 90));
  const pulse = progress(frame, 70, 90);
  const ink = Palette.ink.lightBlue;
  return (
    <Svg width={width} height={width} viewBox="0 0 220 220" fill="none" strokeLinecap="round" strokeLinejoin="round">
      {ring > 0 && <Path {...partOfLine(RING, ring)} stroke={ink} strokeWidth={16} />}
      {tick > 0 && <Path {...partOfLine(TICK, tick)} stroke={ink} strokeWidth={14} />}
      {pulse > 0 && pulse < 1 && <Circle cx={110} cy={110} r={68.5 * 1.39 * pulse} fill={ink} opacity={1 - pulse} />}
    </Svg>
  );
}
