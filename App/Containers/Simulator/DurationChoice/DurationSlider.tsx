import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';
import { ZynIcon } from '../../../Components/ZynIcon';
import { Palette, Space } from '../../../Theme';

interface DurationSliderProps {
  label: string;
  /** The number of places. */
  count: number;
  /** The chosen place. */
  index: number;
  /** For screen readers. */
  valueText: string;
  /** The thumb's position, also between two places. */
  position: Animated.Value;
  disabled: boolean;
  /** Called while the finger moves, also between two places. */
  onSlide: (position: number) => void;
  onRelease: (index: number) => void;
  /** Drawn on the track, above the thumb. */
  children?: ReactNode;
}

const THUMB = 40;

const keys: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Works by touch, by the arrow keys and with screen readers. */
export function DurationSlider(props: DurationSliderProps) {
  const { label, count, index, valueText, position, disabled, onSlide, onRelease } = props;
  const [width, setWidth] = useState(0);
  const left = useRef(0);
  const last = Math.max(1, count - 1);
  const clamp = (place: number) => Math.min(count - 1, Math.max(0, place));
  const placeOf = (pageX: number) => clamp(((pageX - left.current - THUMB / 2) / (width - THUMB)) * last);
  const step = (by: number) => onRelease(clamp(index + by));
  const slide = ({ nativeEvent }: GestureResponderEvent) => onSlide(placeOf(nativeEvent.pageX));

  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-disabled={disabled}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={index}
      aria-valuetext={valueText}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        !disabled && step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      {...{
        tabIndex: disabled ? -1 : 0,
        onKeyDown: (event: { key: string; preventDefault(): void }) => {
          const by = keys[event.key];
          if (!by || disabled) return;
          event.preventDefault();
          step(by);
        },
      }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => !disabled}
      // Don't let the page take over the touch to scroll.
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        slide(event);
      }}
      onResponderMove={slide}
      onResponderRelease={({ nativeEvent }) => onRelease(Math.round(placeOf(nativeEvent.pageX)))}
      style={[styles.track, disabled && styles.trackOff]}
    >
      <View pointerEvents="none">{props.children}</View>
      <Animated.View
        pointerEvents="none"
        style={[
          styles.thumb,
          {
            transform: [
              {
                translateX: position.interpolate({
                  inputRange: [0, last],
                  outputRange: [0, Math.max(0, width - THUMB)],
                  extrapolate: 'clamp',
                }),
              },
            ],
          },
        ]}
      >
        <ZynIcon
          name={disabled ? 'icon-zyner-slider-cursor-grey' : 'icon-zyner-slider-cursor'}
          width={32}
          height={32}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    paddingTop: Space.tiny,
    paddingBottom: Space.tiny,
    borderRadius: THUMB / 2 + Space.tiny,
    backgroundColor: Palette.tint.selected,
  },
  trackOff: { backgroundColor: Palette.surface.disabled },
  thumb: {
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: THUMB / 2,
    backgroundColor: Palette.surface.main,
  },
});
