import { useEffect, useRef } from 'react';

/** How long the caller may take to set `busy` after a confirmation, in ms. */
const START_TIMEOUT = 1000;

/**
 * For drawers that ask for a password or a code: calls `confirm` only once, however often the customer presses the
 * button. The button works again after the request has ended, after the drawer has closed, or if the caller never set
 * `busy`.
 */
export function useOneConfirmation(visible: boolean, busy: boolean) {
  const isConfirmed = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    clearTimeout(timer.current);
    if (!busy) isConfirmed.current = false;
  }, [busy, visible]);

  return (confirm: () => void) => {
    if (isConfirmed.current || busy) return;
    isConfirmed.current = true;
    timer.current = setTimeout(() => {
      isConfirmed.current = false;
    }, START_TIMEOUT);
    confirm();
  };
}
