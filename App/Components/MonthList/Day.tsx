import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { DateData } from 'react-native-calendars';
import { font, Palette } from '../../Theme';

export interface DayMark {
  selected?: boolean;
  disabled?: boolean;
  /** Screen readers read this text after the date. */
  accessibilityLabel?: string;
}

interface DayProps {
  date?: DateData;
  marking?: DayMark;
  /** "disabled" for days outside `minDate` and `maxDate`, "today" for the current day. */
  state?: string;
  accessibilityLabel?: string;
  onPress?: (day: DateData | undefined) => void;
}

export function Day({ date, marking = {}, state, accessibilityLabel, onPress }: DayProps) {
  const disabled = marking.disabled || state === 'disabled';
  const selected = marking.selected && !disabled;
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel?.trim()}
      // Don't disable the selected day: it would lose the keyboard focus.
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
