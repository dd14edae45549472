import { useEffect, useRef } from 'react';

/** How long the caller may take to set `busy` after a confirmation, in ms. */
const START_TIMEOUT = 1000;

/**
 * For the drawers that take a password or a code: lets one confirmation through, however often the customer presses. The
 * next one is possible after the request has ended, after the drawer has closed, or if the caller never became busy.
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
    }, START_TIMEOUT);
    confirm();
  };
}
