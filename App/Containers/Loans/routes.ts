import { lazyScreens } from '../../Components/LazyScreen';

/** The tab of the home that is about loans. */
export const { LoanOverview } = lazyScreens(() => import('./screens'), ['LoanOverview']);
