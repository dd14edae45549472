import { actions, store } from '../../Store';
import { isDoubtCurrent } from '../../Store/doubtsSlice';
import { getCurrentDate } from '../../Utils/calendar';
import { createGUID } from '../../Utils/identifiers';
import { whoIsIn } from '../products';

/** Whether the bank has executed one order. */
export interface Doubt {
  /** The order is being sent, or its answer got lost. */
  raise(): void;
  /** The bank has answered whether the order was executed. */
  end(): void;
}

/** The open doubts about all orders of one kind. */
export interface Doubts {
  isOpen(): boolean;
  /** For a new order. Nothing is in doubt until it is raised. */
  create(): Doubt;
  /** The customer says that they have checked. */
  endAll(): void;
}

/**
 * Doubts belong to the customer who is logged in at the call. They survive leaving the screen and logging out; those about
 * payments also survive closing the app.
 */
export const doubtsAbout = (kind: string, isPayment = false): Doubts => ({
  isOpen() {
    const customer = whoIsIn();
    return store
      .getState()
      .doubts.some((doubt) => doubt.kind === kind && doubt.customer === customer && isDoubtCurrent(doubt));
  },
  create() {
    const id = createGUID();
    // Read now: when the answer comes, another customer may have logged in.
    const customer = whoIsIn();
    return {
      raise() {
        const since = getCurrentDate().getTime();
        store.dispatch(actions.setDoubt({ id, customer, kind, since, isPayment }));
      },
      end: () => void store.dispatch(actions.removeDoubts({ id })),
    };
  },
  endAll: () => void store.dispatch(actions.removeDoubts({ customer: whoIsIn(), kind })),
});
