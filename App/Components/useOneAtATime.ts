import { useRef } from 'react';
import { withLoader } from '../Services/loader';
import { useBackKey } from './useBackNavigation';

/**
 * Runs one asynchronous task at a time, with a loader. Meanwhile the back key does nothing, and other calls resolve
 * with undefined: the loader alone doesn't block presses. The buttons of a step flow don't need this. `canLeave`: the
 * back key still works, for tasks that only load something.
 */
export function useOneAtATime({ canLeave = false } = {}) {
  const isBusy = useRef(false);
  useBackKey(() => isBusy.current && !canLeave);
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
