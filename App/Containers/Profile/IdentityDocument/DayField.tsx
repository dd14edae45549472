import { useState } from 'react';
import { FormControllerDate } from '../../../Components/ZynDatePicker/FormControllerDate';
import { ZynDatePickerDrawer } from '../../../Components/ZynDatePickerDrawer';
import { convertToTimestamp, startOfDay } from '../../../Utils/dates';

interface DayFieldProps {
  label: string;
  value: number | undefined;
  first?: number | Date;
  last?: number | Date;
  /** Told nothing while what is typed names no day that will do. */
  onChange: (day: number | undefined) => void;
}

/** A day of any year, typed or chosen in a calendar. */
export function DayField({ label, value, first = 0, last, onChange }: DayFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  /** Counts the days from the calendar: each is written into the field anew. */
  const [chosen, setChosen] = useState(0);
  const close = () => setIsOpen(false);
  const rules = { minDate: first || null, maxDate: last ?? null, showSatSun: true, showHolidays: true };
  return (
    <>
      <FormControllerDate
        key={chosen}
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
          setChosen(chosen + 1);
        }}
      />
    </>
  );
}
