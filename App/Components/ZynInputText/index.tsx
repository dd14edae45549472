import { useId, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import type { StyleProp, TextInputKeyPressEvent, TextInputProps, TextStyle } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { boxStyles } from './boxStyles';
import { maskDate } from './dateMask';
import { HelpLine } from './HelpLine';

export interface ZynInputTextProps {
  label?: string;
  value?: string;
  onChangeText?: (text: string) => void;
  onFocusAction?: () => void;
  onBlurAction?: () => void;
  onSubmitEditing?: () => void;
  onTouchStart?: () => void;
  onKeyPress?: (event: TextInputKeyPressEvent) => void;
  /** The hint, shown while the field has the focus; with `error` the message, shown always. */
  helpmsg?: string | false;
  helpmsgAlwaysVisible?: boolean;
  /** Room for two lines of help. */
  longHlpmsg?: boolean;
  /** Room for three. */
  longerHlpMsg?: boolean;
  helpMsgStyle?: StyleProp<TextStyle>;
  error?: boolean;
  disabled?: boolean;
  editable?: boolean;
  /** A password: masked, and kept from the keyboard's dictionary. */
  secure?: boolean;
  /** The eye that shows and hides it. */
  passwordInput?: boolean;
  /** The decimal pad. */
  number?: boolean;
  /** With `number`: the pad without a decimal key. */
  integer?: boolean;
  /** The most characters that the field takes. */
  digitsNumber?: number;
  /** A typed date, its separators put in. */
  date?: boolean;
  dateFormat?: string;
  textArea?: boolean;
  /** Shown in place of the label while the field is empty, with `hasPlaceHolder`. */
  placeholder?: string;
  hasPlaceHolder?: boolean;
  /** Nothing is typed: the whole field is a button that opens a choice. */
  isSelect?: boolean;
  icon?: IconName;
  iconColor?: string;
  iconDisabled?: boolean;
  /** What the icon does, for screen readers. */
  iconLabel?: string;
  onIconPress?: () => void;
  /** The icon gives the focus to the field, too. */
  focusIcon?: boolean;
  center?: boolean;
  fixedFocus?: boolean;
  textStyle?: StyleProp<TextStyle>;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  autoComplete?: TextInputProps['autoComplete'];
  autoFocus?: boolean;
  /** `false` keeps the focus after the keyboard's submit key. */
  blurOnSubmit?: boolean;
  ref?: Ref<TextInput>;
}

/** The one text field of the app. The caller keeps the value. */
export function ZynInputText(props: ZynInputTextProps) {
  const { label = '', value = '', helpmsg, error = false, isSelect = false, hasPlaceHolder = false } = props;
  const [focused, setFocused] = useState(false);
  const [shown, setShown] = useState(false);
  const input = useRef<TextInput>(null);
  useImperativeHandle(props.ref, () => input.current as TextInput);
  const [labelHeight, setLabelHeight] = useState(16);
  const helpId = useId();

  const raised = focused || value !== '' || !!props.fixedFocus;
  const readOnly = props.disabled || props.editable === false;
  const help = helpmsg && (error || focused || props.helpmsgAlwaysVisible) ? helpmsg : undefined;
  const invitation = hasPlaceHolder ? props.placeholder : label;

  const icon = props.icon || props.passwordInput;
  const boxStyle = [boxStyles.box, (focused || props.fixedFocus) && boxStyles.focused, error && boxStyles.error];
  const textStyle = [
    boxStyles.text,
    styles.text,
    // The label's room is kept: the box doesn't grow when the customer enters it.
    raised && !!label ? { paddingTop: 7 + labelHeight } : label && { paddingVertical: (15 + labelHeight) / 2 },
    props.textArea && styles.textArea,
    props.center && styles.center,
    icon && styles.besideIcon,
    readOnly && !isSelect && styles.textReadOnly,
    raised && props.textStyle,
  ];
  const smallLabel = !!label && (
    <View aria-hidden pointerEvents="none" style={[styles.labelPlace, icon && styles.labelBesideIcon]}>
      <Text
        numberOfLines={3}
        onLayout={({ nativeEvent }) => setLabelHeight(nativeEvent.layout.height)}
        style={[
          styles.label,
          !raised && styles.labelAway,
          (focused || props.fixedFocus) && styles.labelFocused,
          error && styles.labelError,
        ]}
      >
        {label}
      </Text>
    </View>
  );
  const helpLine = (
    <HelpLine
      id={helpId}
      text={help}
      error={error}
      lines={props.longerHlpMsg ? 3 : props.longHlpmsg ? 2 : 1}
      style={[styles.help, props.helpMsgStyle]}
    />
  );

  if (isSelect) {
    return (
      <View style={styles.field}>
        <Pressable
          role="combobox"
          aria-label={label}
          aria-valuetext={value}
          aria-expanded={false}
          onPress={props.onIconPress}
          style={({ pressed }) => [boxStyle, pressed && styles.pressed]}
        >
          <Text style={[textStyle, value === '' && (error ? styles.labelError : styles.textReadOnly)]}>
            {value || invitation}
          </Text>
          {smallLabel}
          {props.icon && (
            <View style={styles.icon}>
              <ZynIcon name={props.icon} color={props.iconColor} width={24} height={24} fontSize={24} />
            </View>
          )}
        </Pressable>
        {helpLine}
      </View>
    );
  }

  return (
    <View style={styles.field}>
      <View style={boxStyle}>
        <TextInput
          ref={input}
          {...keyboardOf(props, shown)}
          // The browser's way to tie the message to the field; a phone says the hint.
          {...{ 'aria-invalid': error, 'aria-describedby': help && helpId }}
          aria-label={label || props.placeholder}
          accessibilityHint={help}
          value={value}
          placeholder={raised ? (props.textArea ? props.placeholder : undefined) : invitation}
          placeholderTextColor={error ? Palette.text.error : Palette.text.secondary}
          editable={!readOnly}
          multiline={props.textArea}
          maxLength={(!props.date && props.digitsNumber) || undefined}
          autoFocus={props.autoFocus}
          submitBehavior={props.textArea ? 'newline' : props.blurOnSubmit === false ? 'submit' : 'blurAndSubmit'}
          onChangeText={(text) =>
            props.onChangeText?.(props.date ? maskDate(text, props.dateFormat ?? 'MM/YYYY') : text)
          }
          onFocus={() => {
            props.onFocusAction?.();
            setFocused(true);
          }}
          onBlur={() => {
            props.onBlurAction?.();
            setFocused(false);
          }}
          onSubmitEditing={props.onSubmitEditing}
          onKeyPress={props.onKeyPress}
          onTouchStart={props.onTouchStart}
          style={textStyle}
        />
        {smallLabel}
        {props.passwordInput ? (
          <FieldButton
            icon={shown ? 'icon-form-eye-hide' : 'icon-form-eye-show'}
            label={shown ? 'Nascondi la password' : 'Mostra la password'}
            onPress={() => setShown(!shown)}
          />
        ) : (
          props.icon && (
            <FieldButton
              icon={props.icon}
              color={props.iconColor}
              label={props.iconLabel ?? label}
              disabled={!props.focusIcon && (props.disabled || props.iconDisabled)}
              onPress={() => {
                props.onIconPress?.();
                if (props.focusIcon) input.current?.focus();
              }}
            />
          )
        )}
      </View>
      {helpLine}
    </View>
  );
}

/** No field of a bank is for the keyboard to correct; a password isn't for it to remember either. */
function keyboardOf(
  { secure, number, integer, date, autoComplete, autoCapitalize }: ZynInputTextProps,
  shown: boolean,
) {
  const pad = date || integer ? 'number-pad' : 'decimal-pad';
  return {
    secureTextEntry: secure && !shown,
    // On Android a masked field must keep the default keyboard, or it shows its text.
    keyboardType: number || date ? pad : secure && shown ? 'visible-password' : 'default',
    autoCorrect: false,
    spellCheck: false,
    autoCapitalize: secure ? 'none' : autoCapitalize,
    autoComplete: autoComplete ?? (secure ? 'current-password' : 'off'),
  } as const;
}

interface FieldButtonProps {
  icon: IconName;
  color?: string;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

// In the browser a pressed button takes the focus; the customer is still typing.
const leavesTheFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

function FieldButton({ icon, color, label, disabled, onPress }: FieldButtonProps) {
  return (
    <Pressable
      {...leavesTheFocus}
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.icon, pressed && styles.pressed]}
    >
      <ZynIcon name={icon} color={color} width={24} height={24} fontSize={24} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', marginVertical: 5 },
  help: { paddingHorizontal: 12 },
  labelPlace: { position: 'absolute', top: 7, left: 12, right: 12 },
  labelBesideIcon: { right: 52 },
  label: { ...font('Medium', 12, 16), color: Palette.text.secondary },
  labelAway: { opacity: 0 },
  labelFocused: { color: Palette.inputText.labelFocused.color },
  labelError: { color: Palette.text.error },
  text: { paddingTop: 15, paddingBottom: 8, paddingHorizontal: 12 },
  textReadOnly: { color: Palette.text.secondary },
  textArea: { minHeight: 170, textAlignVertical: 'top' },
  center: { textAlign: 'center' },
  besideIcon: { paddingRight: 52 },
  icon: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
