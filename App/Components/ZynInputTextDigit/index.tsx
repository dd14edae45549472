import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Space } from '../../Theme';
import { boxStyles } from '../ZynInputText/boxStyles';
import { HelpLine } from '../ZynInputText/HelpLine';
import { useZynInputTextDigit } from './useZynInputTextDigit';

interface ZynInputTextDigitProps {
  /** The name of the whole code for screen readers. */
  label: string;
  fields: number;
  /** Number of digits in each box. */
  digitsNumber?: number;
  value?: string[] | '';
  setValue: (texts: string[]) => void;
  center?: boolean;
  error?: boolean;
  helpmsg?: string;
  /** Called when the focus leaves the code. Moving from box to box doesn't count. */
  onBlurAction?: () => void;
  onFocusAction?: () => void;
  onTouchAction?: () => void;
}

/** A text field for a code, split into boxes of one or more digits. */
export function ZynInputTextDigit(props: ZynInputTextDigitProps) {
  const { label, fields, digitsNumber = 1, value, center = true, error, helpmsg } = props;
  const [focused, setFocused] = useState<number>();
  const row = useZynInputTextDigit({ ...props, digitsNumber });
  return (
    <View role="group" aria-label={label} style={styles.field}>
      <View style={styles.row}>
        {Array.from({ length: fields }, (_, index) => (
          <TextInput
            key={index}
            ref={(input) => {
              row.boxes.current[index] = input;
            }}
            aria-label={`${label}, ${index + 1} di ${fields}`}
            value={(value || [])[index] ?? ''}
            keyboardType="number-pad"
            autoComplete="off"
            autoFocus={index === 0}
            selectTextOnFocus={digitsNumber === 1}
            onChangeText={(text) => row.handleTextChange(text, index)}
            onKeyPress={({ nativeEvent }) => row.handleKeyPress(nativeEvent.key, index)}
            onFocus={() => {
              setFocused(index);
              row.handleFocus();
            }}
            onBlur={() => {
              setFocused(undefined);
              row.handleBlur();
            }}
            onTouchStart={props.onTouchAction}
            style={[
              boxStyles.box,
              boxStyles.text,
              styles.box,
              center && styles.center,
              focused === index && boxStyles.focused,
              error && boxStyles.error,
            ]}
          />
        ))}
      </View>
      <HelpLine text={helpmsg} error={error} lines={2} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', marginVertical: 5 },
  row: { flexDirection: 'row', gap: 6 },
  // Eight boxes fit side by side on the smallest phone.
  box: { flex: 1, minWidth: 0, minHeight: 56, paddingHorizontal: Space.tiny },
  center: { textAlign: 'center' },
});
