import { useState } from 'react';
import { FormControllerDate } from '../../../Components/ZynDatePicker/FormControllerDate';
import { ZynDatePickerDrawer } from '../../../Components/ZynDatePickerDrawer';
import { convertToTimestamp, startOfDay } from '../../../Utils/dates';

interface DayFieldProps {
  label: string;
  value: number | undefined;
  first?: number | Date;
  last?: number | Date;
  /** Called with `undefined` while the typed text isn't an allowed date. */
  onChange: (day: number | undefined) => void;
}

export function DayField({ label, value, first = 0, last, onChange }: DayFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  /**
   * Counts the dates chosen in the calendar. As the text field's key, it makes React create the field again with the
   * new date.
   */
  const [choiceCount, setChoiceCount] = useState(0);
  const close = () => setIsOpen(false);
  const rules = { minDate: first || null, maxDate: last ?? null, showSatSun: true, showHolidays: true };
  return (
    <>
      <FormControllerDate
        key={choiceCount}
        {...rules}
        label={label}
        defaultDate={value}
        hasIcon
        onIconPress={() => setIsOpen(true)}
        onChangeDate={(text, isValid) => onChange(isValid ? convertToTimestamp(text) : undefined)}
      />
      <ZynDatePickerDrawer
        {...rules}
        visible={isOpen}
        title={label}
        label={label}
        value={value}
        isValidDate={value !== undefined}
        onBack={close}
        onClose={close}
        onConfirm={(day) => {
          close();
          if (day === undefined) return;
          onChange(startOfDay(day).getTime());
          setChoiceCount(choiceCount + 1);
        }}
      />
    </>
  );
}
