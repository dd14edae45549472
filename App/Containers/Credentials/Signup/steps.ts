import type { BauPersona } from '../../../Models/customer';

/** What the customer is asked, with what the bank has said so far. */
export type Step =
  | { ask: 'mode' | 'number' | 'fiscalCode' }
  | { ask: 'code'; otpId: string }
  | { ask: 'username' | 'password'; person: BauPersona }
  /** All is done. */
  | { ask: 'nothing' };

/** None before the first one. */
export function stepBefore(step: Step): Step | undefined {
  switch (step.ask) {
    case 'number':
      return { ask: 'mode' };
    case 'fiscalCode':
      return { ask: 'number' };
    // A code works once: whoever leaves what it has opened needs another one.
    case 'code':
    case 'username':
      return { ask: 'fiscalCode' };
    case 'password':
      return { ...step, ask: 'username' };
    default:
      return undefined;
  }
}
