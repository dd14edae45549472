import { actions, store } from '../Store';
import type { MessageType } from '../Store/feedbackSlice';

let areErrorsHidden = false;

export function showMessage(type: MessageType, mainMessage: string, subMessage?: string): void {
  if (areErrorsHidden && type === 'error') return;
  store.dispatch(actions.setFeedback({ type, mainMessage, subMessage }));
}

/** Whether a message tells the customer how an operation has ended, or what to check or change. */
export function isOutcomeShown(): boolean {
  const { open, type } = store.getState().feedback;
  return open && type !== 'error';
}

/** Runs `report`, but shows no error messages meanwhile. `report` can still log the failure. */
export function withoutErrorMessages(report: () => void): void {
  areErrorsHidden = true;
  try {
    report();
  } finally {
    areErrorsHidden = false;
  }
}
