import { actions, store } from '../../Store';
import { isDoubtCurrent } from '../../Store/doubtsSlice';
import { getCurrentDate } from '../../Utils/calendar';
import { whoIsIn } from '../products';

/** Whether an order of one kind may have been executed without an answer. */
export interface Doubts {
  isOpen(): boolean;
  /**
   * To be called right before an order is sent. Returns a function that takes whether the bank has said what became of
   * that order: only then the doubt ends.
   */
  begin(): (isKnown: boolean) => void;
  /** The customer says that they have checked. */
  end(): void;
}

/**
 * The doubts about one kind of operation. They belong to the customer who is logged in at the call: they outlive the
 * screen and the session, and those about payments the closing of the app.
 */
export function doubtsAbout(kind: string, isPayment = false): Doubts {
  const find = (customer: string) => store.getState().doubts[customer]?.[kind];
  const remove = (customer: string) => store.dispatch(actions.removeDoubt({ customer, kind }));
  return {
    isOpen() {
      const doubt = find(whoIsIn());
      return !!doubt && isDoubtCurrent(doubt);
    },
    begin() {
      const customer = whoIsIn();
      const doubt = { since: getCurrentDate().getTime(), isPayment };
      const set = () => store.dispatch(actions.setDoubt({ customer, kind, doubt }));
      set();
      return (isKnown) => {
        // The customer may have checked too early: the bank was still at it.
        if (!isKnown) set();
        // A later order has a doubt of its own.
        else if (find(customer) === doubt) remove(customer);
      };
    },
    end: () => void remove(whoIsIn()),
  };
}
