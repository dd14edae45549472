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
  /** Keeps the label above the text even if the field is empty. */
  labelStays?: boolean;
  text: (style: StyleProp<TextStyle>) => ReactNode;
  /** Elements on top of the field's box, e.g. an icon button. */
  children?: ReactNode;
}

export const helpOf = ({ helpmsg, error, helpmsgAlwaysVisible }: ZynInputTextProps, focused = false) =>
  helpmsg && (error || focused || helpmsgAlwaysVisible) ? helpmsg : undefined;

/** The frame of a text field: a box with an underline, a floating label and a help line. */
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
          // Reserves space for the label, so that the box doesn't grow when the field gets the focus.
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
