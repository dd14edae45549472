import { useEffect } from 'react';
import { actions, store } from '../Store';
import type { LoaderType } from '../Store/feedbackSlice';

let latest = 0;

/** Covers the screen with the loader until the returned function is called. Other callers' loaders stay. */
export function showLoader(loaderType: LoaderType = 'transparent'): () => void {
  const holder = String((latest += 1));
  store.dispatch(actions.setIsLoadingApi({ holder, state: true, loaderType }));
  return () => void store.dispatch(actions.setIsLoadingApi({ holder, state: false }));
}

/** Shows the loader while `isBusy` is true. */
export function useLoader(isBusy: boolean, loaderType?: LoaderType): void {
  useEffect(() => {
    if (isBusy) return showLoader(loaderType);
  }, [isBusy, loaderType]);
}

export const withLoader = <Result>(work: Promise<Result>, loaderType?: LoaderType): Promise<Result> =>
  work.finally(showLoader(loaderType));
