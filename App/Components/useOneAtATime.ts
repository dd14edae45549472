import { useRef } from 'react';
import { withLoader } from '../Services/loader';
import { useBackNavigation } from './useBackNavigation';

/**
 * For work outside the buttons of a flow whose end opens a screen, a file or a share sheet. Runs one piece of work at a
 * time and ignores other calls and the back key meanwhile. The loader alone doesn't stop presses.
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
