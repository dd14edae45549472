import { lazyScreens } from '../../Components/LazyScreen';

/** What the home's menu shows of insurances. */
export const { OndevaOverview } = lazyScreens(() => import('./screens'), ['OndevaOverview']);
