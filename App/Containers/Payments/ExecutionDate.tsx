import { useState } from 'react';
import { ZynDatePickerDrawer } from '../../Components/ZynDatePickerDrawer';
import { ZynInputText } from '../../Components/ZynInputText';
import { Palette } from '../../Theme';
import { convertToTimestamp, printDate } from '../../Utils/dates';
import { calendarDay, cutOffHourOf, dayProblem, proposedMoment } from './executionDay';
import type { DayRule } from './executionDay';

interface ExecutionDateProps {
  label: string;
  title?: string;
  rule: DayRule;
  /** Any timestamp on the chosen day. NaN while the typed text isn't a date. */
  day: number;
  onChange: (day: number) => void;
  /** An error message that is shown instead of the one from `rule`. */
  problem?: string;
  hint?: string;
  disabled?: boolean;
  /** If the customer empties the field, the first possible day is filled in. */
  isOptional?: boolean;
}

export function ExecutionDate(props: ExecutionDateProps) {
  const { label, title = 'Data di esecuzione', rule, day, onChange, hint, disabled, isOptional = false } = props;
  /** The text as typed. Shown while the field has the focus, and afterwards if the text isn't a date. */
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
          // The form may have replaced a typed Sunday or holiday by the next working day: show the new day.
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
