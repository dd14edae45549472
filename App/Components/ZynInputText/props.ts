import type { Ref } from 'react';
import type { StyleProp, TextInput, TextInputKeyPressEvent, TextInputProps, TextStyle } from 'react-native';
import type { IconName } from '../ZynIcon';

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
  /** What is typed takes the place of what stands there. */
  selectTextOnFocus?: boolean;
  /** `false` keeps the focus after the keyboard's submit key. */
  blurOnSubmit?: boolean;
  ref?: Ref<TextInput>;
}
