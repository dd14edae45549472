import type { BauPersona } from '../../../Models/customer';

export type Step =
  | { ask: 'mode' | 'number' | 'fiscalCode' }
  | { ask: 'code'; otpId: string }
  | { ask: 'username' | 'password'; person: BauPersona }
  /** The registration is complete. */
  | { ask: 'nothing' };

/** Returns the step that the back button opens; undefined if the back button leaves the registration. */
export function stepBefore(step: Step): Step | undefined {
  switch (step.ask) {
    case 'number':
      return { ask: 'mode' };
    case 'fiscalCode':
      return { ask: 'number' };
    // An SMS code works only once, so the customer goes back to the step that sends a new one.
    case 'code':
    case 'username':
      return { ask: 'fiscalCode' };
    case 'password':
      return { ...step, ask: 'username' };
    default:
      return undefined;
  }
}
