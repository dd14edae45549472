import { platform } from '../Device/platform';
import { store } from '../Store';
import { sharedValue } from '../Utils/sharedValue';
import { sendReport } from './Http/sandbox';

/** The ends of operations on which the bank may ask how it went. */
type Touchpoint = 'WIRE_TRANSFER_SEPA' | 'CASH_DEMAND' | 'FUNDS_TRANSFER' | 'CA_RATE_MODIFY';

interface Feedback {
  /** From 1 to 5. */
  rating: number;
  comment: string;
}

const ALWAYS_ON = platform === 'ios' ? '8915' : '8913';

function customer() {
  const { bauPersona, bdMainRegistry } = store.getState().user;
  return { Cid: bauPersona?.cliente?.codice, Ndg: bdMainRegistry?.ndg };
}

const form = sharedValue(false);

export const useFeedbackFormOpen = form.useValue;

/** For whoever has something to say. */
export const openFeedbackForm = (): void => form.set(true);

export const closeFeedbackForm = (): void => form.set(false);

export const sendFeedback = (feedback: Feedback): Promise<void> =>
  sendReport('survey', { form: ALWAYS_ON, ...customer(), ...feedback });

/** An operation has ended well. Nothing shows: whom to ask, and when, is the survey's own decision. */
export function markTouchpoint(TouchpointName: Touchpoint): void {
  sendReport('survey', { TouchpointName, ...customer() }).catch(() => {});
}
