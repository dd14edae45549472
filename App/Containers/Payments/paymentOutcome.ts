import { getCurrentDate } from '../../Utils/calendar';
import { printDate, startOfDay } from '../../Utils/dates';
import type { DateLike } from '../../Utils/dates';

interface OutcomeTexts {
  title: string;
  text?: string;
  /**
   * Replace the others for a booked payment: "Hai richiesto…" in place of "Hai effettuato…". Always built-in texts: the
   * content documents only have texts for payments made at once.
   */
  booked?: { title?: string; text?: string };
}

interface When {
  /** The execution day that the bank has prepared; of a recurring payment the first one. */
  day?: DateLike | null;
  isRecurring?: boolean;
}

/**
 * What `ConfirmationPage` says of a payment that the bank has accepted. One for a later day is only booked: the page must
 * not call it made, and says when it will be.
 *
 *     <ConfirmationPage {...outcomeOf(t.confirmation, { day: prepared?.mav?.executionDate })} button={…} />
 */
export function outcomeOf({ title, text, booked }: OutcomeTexts, { day, isRecurring = false }: When) {
  const isBooked = !!day && startOfDay(day) > startOfDay(getCurrentDate());
  if (!isBooked) return { title, text };
  const execution = `${isRecurring ? 'Il primo sarà' : 'Sarà'} eseguito il ${printDate(day)}.`;
  return {
    isPending: true,
    title: booked?.title ?? title,
    text: [execution, booked?.text ?? text].filter(Boolean).join('\n'),
  };
}
