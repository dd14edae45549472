import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { DateData } from 'react-native-calendars';
import { font, Palette } from '../../Theme';

/** What there is to say of a day. */
export interface DayMark {
  selected?: boolean;
  disabled?: boolean;
  /** For screen readers, after the date. */
  accessibilityLabel?: string;
}

interface DayProps {
  date?: DateData;
  marking?: DayMark;
  /** "disabled" outside the list's limits. */
  state?: string;
  accessibilityLabel?: string;
  onPress?: (day: DateData | undefined) => void;
}

/** One day of a month, as large as a finger. */
export function Day({ date, marking = {}, state, accessibilityLabel, onPress }: DayProps) {
  const disabled = marking.disabled || state === 'disabled';
  const selected = marking.selected && !disabled;
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel?.trim()}
      // The chosen one stays open: who has just pressed it by key goes on from there.
      disabled={disabled}
      onPress={() => onPress?.(date)}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
    >
      <View style={[styles.circle, selected && styles.selected]}>
        <Text
          maxFontSizeMultiplier={1.3}
          style={[styles.number, state === 'today' && !selected && styles.today, disabled && styles.disabled]}
        >
          {date?.day}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  circle: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  selected: { backgroundColor: Palette.datePicker.selectedDay.backgroundColor },
  number: { ...font('Medium', 16, 24), color: Palette.text.main },
  today: { color: Palette.datePicker.todayText.color },
  disabled: { color: Palette.text.secondary, opacity: 0.45 },
});
