import type { UnknownAction } from '@reduxjs/toolkit';
import { thisSession } from '../../../Services/thisSession';
import { store } from '../../../Store';

/** Returns a `dispatch` for late answers: it does nothing once the customer's session is over. */
export function dispatchInThisSession(): (action: UnknownAction) => void {
  const isCurrent = thisSession();
  return (action) => {
    if (isCurrent()) store.dispatch(action);
  };
}
