import { useRef } from 'react';
import { withLoader } from '../Services/loader';
import { useBackNavigation } from './useBackNavigation';

/**
 * Runs one piece of work at a time, and drops what is asked for meanwhile. The loader tells the customer to wait; it
 * stops nobody. Nor does the back key lead away from work whose end opens another screen.
 */
export function useOneAtATime() {
  const isBusy = useRef(false);
  useBackNavigation(() => isBusy.current);
  return {
    isBusy: () => isBusy.current,
    run: <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
      if (isBusy.current) return Promise.resolve(undefined);
      isBusy.current = true;
      return withLoader(work()).finally(() => {
        isBusy.current = false;
      });
    },
  };
}
