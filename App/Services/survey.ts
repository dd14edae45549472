import { platform } from '../Device/platform';
import { startListening, store } from '../Store';
import { hasSession } from '../Store/userSlice';
import { sharedValue } from '../Utils/sharedValue';
import { sendReport } from './Http/sandbox';

/** The operations after which the bank may ask the customer for feedback. */
type Touchpoint = 'WIRE_TRANSFER_SEPA' | 'CASH_DEMAND' | 'FUNDS_TRANSFER' | 'CA_RATE_MODIFY';

interface Feedback {
  /** The customer's rating, from 1 to 5. */
  rating: number;
  comment: string;
}

const FEEDBACK_FORM_ID = platform === 'ios' ? '8915' : '8913';

function customer() {
  const { bauPersona, bdMainRegistry } = store.getState().user;
  return { Cid: bauPersona?.cliente?.codice, Ndg: bdMainRegistry?.ndg };
}

const form = sharedValue(false);

export const useFeedbackFormOpen = form.useValue;

export const openFeedbackForm = (): void => form.set(true);

export const closeFeedbackForm = (): void => form.set(false);

// Close the form with the session: it would send the customer's opinion under the name of the next customer.
startListening({
  predicate: (_action, now, before) => hasSession(before) && !hasSession(now),
  effect: closeFeedbackForm,
});

export const sendFeedback = (feedback: Feedback): Promise<void> =>
  sendReport('survey', { form: FEEDBACK_FORM_ID, ...customer(), ...feedback });

/** Reports a successful operation to the survey, which decides itself whether to ask the customer for feedback. */
export function markTouchpoint(TouchpointName: Touchpoint): void {
  sendReport('survey', { TouchpointName, ...customer() }).catch(() => {});
}
