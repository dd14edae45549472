import { actions, store } from '../../Store';
import { isDoubtCurrent } from '../../Store/doubtsSlice';
import { getCurrentDate } from '../../Utils/calendar';
import { createGUID } from '../../Utils/identifiers';
import { customerKey } from '../products';

export interface Doubt {
  /** Marks the order's outcome as unknown: the order is being sent, or its answer got lost. */
  raise(): void;
  /** Ends the doubt: the bank has answered whether it executed the order. */
  end(): void;
}

export interface Doubts {
  isOpen(): boolean;
  /** For a new order. Its outcome isn't in doubt before `raise` is called. */
  create(): Doubt;
  /** Ends all doubts: the customer says that they have checked their earlier orders. */
  endAll(): void;
}

/**
 * Doubts belong to the customer who is logged in at the call. They survive leaving the screen and logging out, and end
 * after a day. Doubts about payments also survive closing the app.
 */
export const doubtsAbout = (kind: string, isPayment = false): Doubts => ({
  isOpen() {
    const customer = customerKey();
    return store
      .getState()
      .doubts.some((doubt) => doubt.kind === kind && doubt.customer === customer && isDoubtCurrent(doubt));
  },
  create() {
    const id = createGUID();
    // Read now: when the answer comes, another customer may have logged in.
    const customer = customerKey();
    return {
      raise() {
        const since = getCurrentDate().getTime();
        store.dispatch(actions.setDoubt({ id, customer, kind, since, isPayment }));
      },
      end: () => void store.dispatch(actions.removeDoubts({ id })),
    };
  },
  endAll: () => void store.dispatch(actions.removeDoubts({ customer: customerKey(), kind })),
});
