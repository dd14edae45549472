import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette, Radius, Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface ZynSwitchProps {
  isOn: boolean;
  /** Called with the new state. The caller keeps the state and passes it as `isOn`. */
  onToggle: (isOn: boolean) => void;
  disabled?: boolean;
  label?: string;
  /** The switch's name for screen readers, if its visible label is elsewhere. */
  name?: string;
  style?: StyleProp<ViewStyle>;
}

export function ZynSwitch({ isOn, onToggle, disabled = false, label, name = label, style }: ZynSwitchProps) {
  const [place] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    Animated.timing(place, { toValue: isOn ? 1 : 0, duration: 150, useNativeDriver: false }).start();
  }, [isOn, place]);
  const left = place.interpolate({ inputRange: [0, 1], outputRange: [3, 23] });
  const active = isOn && !disabled;
  const toggle = () => onToggle(!isOn);
  return (
    <View style={[styles.row, style]}>
      {label && (
        <ZynText as="label" style={styles.label}>
          {label}
        </ZynText>
      )}
      <Pressable
        role="switch"
        aria-checked={isOn}
        aria-label={name}
        disabled={disabled}
        onPress={toggle}
        style={styles.touch}
      >
        <View style={[styles.track, active && styles.trackOn]}>
          <Animated.View style={[styles.thumb, active && styles.thumbOn, { left }]} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Space.medium },
  label: { flexShrink: 1 },
  touch: { minHeight: 44, justifyContent: 'center' },
  track: {
    width: 56,
    height: 32,
    borderRadius: Radius.large,
    justifyContent: 'center',
    backgroundColor: Palette.surface.soft,
  },
  trackOn: { backgroundColor: Palette.message.success },
  thumb: { position: 'absolute', width: 26, height: 26, borderRadius: 13, backgroundColor: Palette.text.secondary },
  thumbOn: { backgroundColor: Palette.state.success },
});
