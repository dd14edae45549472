import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { font, Palette, Space } from '../../Theme';
import { boxStyles } from './boxStyles';
import { HelpLine } from './HelpLine';
import type { ZynInputTextProps } from './props';

interface FieldFrameProps {
  field: ZynInputTextProps;
  focused?: boolean;
  helpId?: string;
  /** The label stands above the text, even where there is none. */
  labelStays?: boolean;
  /** Draws the text in the style that it is given. */
  text: (style: StyleProp<TextStyle>) => ReactNode;
  /** What lies over the box. */
  children?: ReactNode;
}

/** The message or hint that a field shows now. */
export const helpOf = ({ helpmsg, error, helpmsgAlwaysVisible }: ZynInputTextProps, focused = false) =>
  helpmsg && (error || focused || helpmsgAlwaysVisible) ? helpmsg : undefined;

/** The box with its underline, the label that makes room for the text, and the line of help. */
export function FieldFrame({ field, focused = false, helpId, labelStays, text, children }: FieldFrameProps) {
  const { label, value, error, fixedFocus, textArea, center } = field;
  const [labelHeight, setLabelHeight] = useState(16);
  const raised = focused || !!value || !!fixedFocus || !!labelStays;
  const active = focused || !!fixedFocus;
  const besideIcon = !!field.icon || !!field.passwordInput;
  return (
    <View style={styles.field}>
      <View
        style={[
          boxStyles.box,
          active && boxStyles.focused,
          error && boxStyles.error,
          field.disabled && boxStyles.disabled,
        ]}
      >
        {text([
          boxStyles.text,
          styles.text,
          // The label's room is kept: the box doesn't grow when the customer enters it.
          !!label && (raised ? { paddingTop: 7 + labelHeight } : { paddingVertical: (15 + labelHeight) / 2 }),
          textArea && styles.textArea,
          center && styles.center,
          besideIcon && styles.besideIcon,
          raised && field.textStyle,
          field.disabled && styles.disabled,
        ])}
        {!!label && (
          <View aria-hidden pointerEvents="none" style={[styles.labelPlace, besideIcon && styles.labelBesideIcon]}>
            <Text
              numberOfLines={3}
              onLayout={({ nativeEvent }) => setLabelHeight(nativeEvent.layout.height)}
              style={[
                styles.label,
                !raised && styles.labelAway,
                active && styles.labelFocused,
                error && styles.labelError,
                field.disabled && styles.disabled,
              ]}
            >
              {label}
            </Text>
          </View>
        )}
        {children}
      </View>
      <HelpLine
        id={helpId}
        text={helpOf(field, focused)}
        error={error}
        lines={field.longerHlpMsg ? 3 : field.longHlpmsg ? 2 : 1}
        style={[styles.help, field.helpMsgStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', marginVertical: 5 },
  labelPlace: { position: 'absolute', top: 7, left: 12, right: 12 },
  labelBesideIcon: { right: 52 },
  label: { ...font('Medium', 12, 16), color: Palette.text.secondary },
  labelAway: { opacity: 0 },
  labelFocused: { color: Palette.inputText.labelFocused.color },
  labelError: { color: Palette.text.error },
  disabled: { color: Palette.text.disabled },
  text: { paddingTop: 15, paddingBottom: Space.small, paddingHorizontal: Space.medium },
  textArea: { minHeight: 170, textAlignVertical: 'top' },
  center: { textAlign: 'center' },
  besideIcon: { paddingRight: 52 },
  help: { paddingHorizontal: Space.medium },
});
