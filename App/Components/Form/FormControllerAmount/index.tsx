import { ZynInputText } from '../../ZynInputText';
import type { ZynInputTextProps } from '../../ZynInputText';
import { useFormControllerAmount } from './useFormControllerAmount';
import type { AmountOptions } from './useFormControllerAmount';

interface FormControllerAmountProps
  extends
    AmountOptions,
    Pick<ZynInputTextProps, 'label' | 'disabled' | 'integer' | 'icon' | 'iconColor' | 'autoFocus'>,
    Pick<ZynInputTextProps, 'iconDisabled' | 'iconLabel' | 'focusIcon' | 'onIconPress'> {
  /** Shown while the customer types, and under an error without words. */
  infoMessage?: string;
  error?: boolean;
  hideError?: boolean;
  placeHolder?: string;
  longHelpMsg?: boolean;
}

/** A sum of money in euros. It hands over cents, and whether they keep to the limits. */
export function FormControllerAmount(props: FormControllerAmountProps) {
  const { placeHolder, infoMessage, error, hideError } = props;
  const { text, problem, onChangeText, onFocus, onBlur, onSubmit } = useFormControllerAmount(props);
  return (
    <ZynInputText
      label={props.label}
      value={text}
      number
      // Behind two decimals nothing more can be typed: an amount that stands there would seem fixed.
      selectTextOnFocus
      autoFocus={props.autoFocus}
      integer={props.integer}
      disabled={props.disabled}
      hasPlaceHolder={!!placeHolder}
      placeholder={placeHolder}
      icon={props.icon}
      iconColor={props.iconColor}
      iconDisabled={props.iconDisabled}
      iconLabel={props.iconLabel}
      focusIcon={props.focusIcon}
      onIconPress={props.onIconPress}
      longHlpmsg={props.longHelpMsg}
      helpmsg={problem || infoMessage}
      error={!hideError && (error || problem !== undefined)}
      onChangeText={onChangeText}
      onFocusAction={onFocus}
      onBlurAction={onBlur}
      onSubmitEditing={onSubmit}
    />
  );
}
