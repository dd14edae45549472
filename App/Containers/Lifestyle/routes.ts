import { lazyScreens } from '../../Components/LazyScreen';

/** The current account whose card is meant. */
type OfAccount = { numeroPratica?: string } | undefined;

declare module '../../Services/navigation' {
  interface Routes {
    Doconomy: OfAccount;
    SustainableLifestyle: OfAccount;
    SustainableLifestyleCategoryDetailScreen: undefined;
    /** Product pages say where the customer comes from; the club is the same for all. */
    ZyneraClub: { numeroPratica?: string } | undefined;
  }
}

export const lifestyleRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['Doconomy', 'SustainableLifestyle', 'SustainableLifestyleCategoryDetailScreen', 'ZyneraClub'],
  ),
};
