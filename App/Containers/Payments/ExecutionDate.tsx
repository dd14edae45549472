import { useState } from 'react';
import { ZynDatePickerDrawer } from '../../Components/ZynDatePickerDrawer';
import { ZynInputText } from '../../Components/ZynInputText';
import { Palette } from '../../Theme';
import { convertToTimestamp, printDate } from '../../Utils/dates';
import { calendarDay, cutOffHourOf, dayProblem, proposedMoment } from './executionDay';
import type { DayRule } from './executionDay';

interface ExecutionDateProps {
  label: string;
  /** Of the drawer with the calendar. */
  title?: string;
  rule: DayRule;
  /** A moment of the day that is held; NaN while it is being typed. */
  day: number;
  onChange: (day: number) => void;
  /** In the place of the rule's own words, where the form knows more. */
  problem?: string;
  hint?: string;
  /** The day can't be chosen. */
  disabled?: boolean;
  /** Who leaves the field empty pays as soon as can be. */
  isOptional?: boolean;
}

/** When a payment is to be made: typed, or chosen in a calendar. The form keeps the day that shows, and sends it. */
export function ExecutionDate(props: ExecutionDateProps) {
  const { label, title = 'Data di esecuzione', rule, day, onChange, hint, disabled, isOptional = false } = props;
  /** What stands there while somebody types, and after that when it names no day. */
  const [typed, setTyped] = useState<string>();
  const [isFocused, setIsFocused] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const problem = typed && Number.isNaN(day) ? 'Data non valida' : (props.problem ?? dayProblem(day, rule));
  const isWrong = !isFocused && problem !== undefined;
  return (
    <>
      <ZynInputText
        date
        dateFormat="DD/MM/YYYY"
        label={label}
        value={typed !== undefined && (isFocused || Number.isNaN(day)) ? typed : printDate(day)}
        error={isWrong}
        helpmsg={isWrong ? problem : hint}
        helpmsgAlwaysVisible
        longHlpmsg
        disabled={disabled}
        icon="icon-calendario"
        iconColor={Palette.icon.calendario.color}
        iconLabel="Apri il calendario"
        iconDisabled={disabled}
        onIconPress={() => setIsOpen(true)}
        onFocusAction={() => setIsFocused(true)}
        onBlurAction={() => {
          setIsFocused(false);
          const isEmptied = isOptional && typed === '';
          if (isEmptied) onChange(proposedMoment(rule));
          // The form may have replaced a closed day by the next open one: don't show the typed day again.
          if (isEmptied || !Number.isNaN(day)) setTyped(undefined);
        }}
        onChangeText={(text) => {
          setTyped(text);
          onChange(calendarDay(convertToTimestamp(text)));
        }}
      />
      <ZynDatePickerDrawer
        visible={isOpen}
        title={title}
        label={label}
        disabled
        value={day}
        isValidDate={problem === undefined}
        initialDate={proposedMoment(rule)}
        cutOffHour={cutOffHourOf(rule)}
        rangeMaxDate={rule.days}
        showSatSun={rule.anyDay}
        showHolidays={rule.anyDay}
        onConfirm={(chosen) => {
          setIsOpen(false);
          setTyped(undefined);
          if (chosen !== undefined) onChange(chosen);
        }}
        onBack={() => setIsOpen(false)}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
