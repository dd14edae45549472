import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

interface PulseProps {
  delay: number;
  style: StyleProp<ViewStyle>;
}

export function Pulse({ delay, style }: PulseProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.sequence([Animated.delay(delay), Animated.loop(Animated.sequence([fade(1), fade(0)]))]);
    pulse.start();
    return () => pulse.stop();
  }, [opacity, delay]);
  return <Animated.View style={[style, { opacity }]} />;
}
