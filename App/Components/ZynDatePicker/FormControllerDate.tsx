import { useImperativeHandle } from 'react';
import type { Ref } from 'react';
import { useForm } from 'react-hook-form';
import { Palette } from '../../Theme';
import { printDate } from '../../Utils/dates';
import { useFormField } from '../Form/useFormField';
import { ZynInputText } from '../ZynInputText';
import { findDayProblem, withDefaultLimits } from '../../Utils/dayChoice';
import type { DayRules, DefaultLimitOptions } from '../../Utils/dayChoice';

interface DateFieldHandle {
  submit: (report: (text: string, isValid: boolean) => void) => void;
}

interface FormControllerDateProps extends DayRules, DefaultLimitOptions {
  label?: string;
  required?: boolean;
  /** The field's initial value: a timestamp, or a text such as "05/03/2024". */
  defaultDate?: number | string | null;
  /**
   * Replaces missing date limits with the defaults of `ZynDatePicker`. Without this flag a missing limit means no
   * limit.
   */
  enableDefaultDateRange?: boolean;
  infoMessage?: string;
  hasIcon?: boolean;
  onIconPress?: () => void;
  disabled?: boolean;
  /** Called after each key with the typed text and whether it is a date that can be chosen. */
  onChangeDate?: (text: string, isValid: boolean) => void;
  onFocus?: () => void;
  ref?: Ref<DateFieldHandle>;
}

/** A text field for a date. It has its own form, so the screen gets the date through `onChangeDate` or `ref`. */
export function FormControllerDate(props: FormControllerDateProps) {
  const { defaultDate, enableDefaultDateRange, infoMessage, hasIcon, showSatSun = true, showHolidays = true } = props;
  const { control } = useForm({ defaultValues: { date: toText(defaultDate) } });
  const limits = enableDefaultDateRange ? withDefaultLimits(props, props) : props;
  const findProblem = (text: string) => {
    if (props.required && !text) return '';
    const { minMessage, maxMessage } = props;
    const { minDate, maxDate } = limits;
    return findDayProblem(text, { minDate, maxDate, minMessage, maxMessage, showSatSun, showHolidays });
  };
  const { value, problem, inputProps } = useFormField({ control, name: 'date' }, findProblem);
  const isValid = (text: string) => findProblem(text) === undefined;
  useImperativeHandle(props.ref, () => ({ submit: (report) => report(value, isValid(value)) }));

  return (
    <ZynInputText
      {...inputProps}
      date
      dateFormat="DD/MM/YYYY"
      label={props.label}
      helpmsg={problem || infoMessage}
      helpmsgAlwaysVisible
      editable={!props.disabled}
      icon={hasIcon ? 'icon-calendario' : undefined}
      iconColor={Palette.icon.calendario.color}
      iconLabel="Apri il calendario"
      iconDisabled={!props.onIconPress}
      onIconPress={props.onIconPress}
      onFocusAction={() => {
        inputProps.onFocusAction();
        props.onFocus?.();
      }}
      onChangeText={(text) => {
        inputProps.onChangeText(text);
        props.onChangeDate?.(text, isValid(text));
      }}
    />
  );
}

const toText = (date: number | string | null | undefined): string =>
  typeof date === 'string' ? date : printDate(date);
