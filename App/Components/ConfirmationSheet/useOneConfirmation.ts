import { useEffect, useRef } from 'react';

/** How long a confirmation may take to show that it is under way. */
const PATIENCE = 1000;

/**
 * Lets one confirmation through, however often the customer presses. The next one may come when the call has ended, the
 * sheet has closed, or nothing has come of the press.
 */
export function useOneConfirmation(visible: boolean, busy: boolean) {
  const taken = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    clearTimeout(timer.current);
    if (!busy) taken.current = false;
  }, [busy, visible]);

  return (confirm: () => void) => {
    if (taken.current || busy) return;
    taken.current = true;
    timer.current = setTimeout(() => {
      taken.current = false;
    }, PATIENCE);
    confirm();
  };
}
