import type { UnknownAction } from '@reduxjs/toolkit';
import { whoIsIn } from '../../../Services/products';
import { store } from '../../../Store';

/** Keeps what the bank says of a customer, unless another one has come in before it was said. */
export function forThisCustomer(): (action: UnknownAction) => void {
  const asker = whoIsIn();
  return (action) => {
    if (whoIsIn() === asker) store.dispatch(action);
  };
}
