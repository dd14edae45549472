import { actions, store } from '../../Store';
import { isDoubtCurrent } from '../../Store/doubtsSlice';
import { getCurrentDate } from '../../Utils/calendar';
import { createGUID } from '../../Utils/identifiers';
import { whoIsIn } from '../products';

/** Whether the outcome of one order is in doubt. */
export interface Doubt {
  /** Call when the order is sent, or when its answer got lost. */
  raise(): void;
  /** Call when the bank has answered whether the order was executed. */
  end(): void;
}

/** The open doubts about all orders of one kind. */
export interface Doubts {
  isOpen(): boolean;
  /** Creates the doubt about a new order. It only counts after `raise`. */
  create(): Doubt;
  /** Call when the customer says that they have checked their earlier orders. */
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
