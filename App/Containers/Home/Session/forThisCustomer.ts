import type { UnknownAction } from '@reduxjs/toolkit';
import { thisSession } from '../../../Services/thisSession';
import { store } from '../../../Store';

/** Keeps what the bank says of a customer, unless their session is over before it is said. */
export function forThisCustomer(): (action: UnknownAction) => void {
  const isCurrent = thisSession();
  return (action) => {
    if (isCurrent()) store.dispatch(action);
  };
}
