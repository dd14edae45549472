import { lazyScreens } from '../../Components/LazyScreen';

/** The current account whose debit card the screen is about. */
type OfAccount = { numeroPratica?: string } | undefined;

declare module '../../Services/navigation' {
  interface Routes {
    Doconomy: OfAccount;
    SustainableLifestyle: OfAccount;
    SustainableLifestyleCategoryDetailScreen: undefined;
    /** Product pages pass `numeroPratica` to all their services, but the Zynera Club is the same for all accounts. */
    ZyneraClub: { numeroPratica?: string } | undefined;
  }
}

export const lifestyleRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    ['Doconomy', 'SustainableLifestyle', 'SustainableLifestyleCategoryDetailScreen', 'ZyneraClub'],
  ),
};
