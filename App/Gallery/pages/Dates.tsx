/*
 * Shows the ways to pick a date: a drawer opened by a button, typed fields and a bare calendar.
 * The drawer and the calendar keep separate results, each printed in the title of its example, and
 * both the drawer and two of the fields start from the same first day.
 */
import { useState } from 'react';
import { ZynButton } from '../../Components/ZynButton';
import { ZynDatePicker } from '../../Components/ZynDatePicker';
import { FormControllerDate } from '../../Components/ZynDatePicker/FormControllerDate';
import { ZynDatePickerDrawer } from '../../Components/ZynDatePickerDrawer';
import { getFirstDate } from '../../Utils/calendar';
import { printDate } from '../../Utils/dates';
import { Example } from '../Example';

export function DatePage() {
  const [tapped, setTapped] = useState<number>();
  // Stays undefined until a day is confirmed; `isValidDate` is derived from that, so it cannot
  // disagree with the value.
  const [confirmed, setConfirmed] = useState<number>();
  const [open, setOpen] = useState(false);
  // The function form computes the day on the first render alone. Later renders reuse the same
  // number, so the limits do not shift while the page is open.
  const [first] = useState(() => getFirstDate().getTime());
  const close = () => setOpen(false);
  return (
    <>
      <Example title={`drawer: ${printDate(confirmed) || 'nothing chosen yet'}`}>
        <ZynButton buttonType="primary" text="Data esecuzione" onPress={() => setOpen(true)} />
        <ZynDatePickerDrawer
          visible={open}
          title="Data esecuzione"
          label="Data esecuzione"
          value={confirmed}
          isValidDate={confirmed !== undefined}
          initialDate={first}
          minDate={first}
          onBack={close}
          onClose={close}
          onConfirm={(day) => {
            // The sole place that stores the drawer's day. Going back or closing calls just
            // `close`, so an earlier choice survives.
            setConfirmed(day);
            close();
          }}
        />
      </Example>
      <Example title="typed, from the first executable day on">
        <FormControllerDate hasIcon label="Data esecuzione" minDate={first} showSatSun={false} showHolidays={false} />
      </Example>
      <Example title="with a hint, and any day">
        <FormControllerDate label="Data di emissione" infoMessage="La trovi sul retro del documento" />
      </Example>
      <Example title="fixed">
        <FormControllerDate disabled hasIcon label="Data esecuzione" defaultDate={first} />
      </Example>
      <Example title={`calendar: ${printDate(tapped) || 'nothing chosen yet'}`}>
        <ZynDatePicker selectedDay={tapped} setSelectedDay={setTapped} />
      </Example>
    </>
  );
}
