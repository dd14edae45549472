import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { actions } from '../Store';
import { useBackNavigation } from './useBackNavigation';

/**
 * Runs one piece of work at a time, and drops what is asked for meanwhile. The loader tells the customer to wait; it
 * stops nobody. Nor does the back key lead away from work whose end opens another screen.
 */
export function useOneAtATime() {
  const dispatch = useDispatch();
  const isBusy = useRef(false);
  useBackNavigation(() => isBusy.current);
  return {
    isBusy: () => isBusy.current,
    run: <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
      if (isBusy.current) return Promise.resolve(undefined);
      isBusy.current = true;
      dispatch(actions.setIsLoadingApi(true));
      return work().finally(() => {
        dispatch(actions.setIsLoadingApi(false));
        isBusy.current = false;
      });
    },
  };
}
