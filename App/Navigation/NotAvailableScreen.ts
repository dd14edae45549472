import { lazyScreen } from '../Components/LazyScreen';

/** Stands in for every screen that isn't there. */
export const NotAvailableScreen = lazyScreen(() =>
  import('./NotAvailablePage').then((module) => module.NotAvailablePage),
);
