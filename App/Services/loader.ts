import { actions, store } from '../Store';
import type { LoaderType } from '../Store/feedbackSlice';

let latest = 0;

/** Covers the screen with the loader until the given function is called. Whoever else needs it keeps it. */
export function showLoader(loaderType: LoaderType = 'transparent'): () => void {
  const holder = String((latest += 1));
  store.dispatch(actions.setIsLoadingApi({ holder, state: true, loaderType }));
  return () => void store.dispatch(actions.setIsLoadingApi({ holder, state: false }));
}

/** The same for as long as some work takes, however it ends: `await withLoader(getCards())`. */
export const withLoader = <Result>(work: Promise<Result>, loaderType?: LoaderType): Promise<Result> =>
  work.finally(showLoader(loaderType));
