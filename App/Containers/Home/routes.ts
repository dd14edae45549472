import { createElement } from 'react';
import type { ComponentType } from 'react';
import { lazyScreen, lazyScreens } from '../../Components/LazyScreen';
import type { Screen } from '../../Components/LazyScreen';
import type { HomeParams } from '../../Services/homeTabs';

declare module '../../Services/navigation' {
  interface Routes {
    Home: HomeParams | undefined;
    UserProfile: undefined;
  }
}

/** Other areas' tabs inside the home. */
interface TabsOfOthers {
  loan: Screen;
  /** In the menu's tab. */
  INSURANCES: Screen;
  PROMOTIONS: Screen;
}

/** What the home shows of other areas. */
export interface HomeParts extends TabsOfOthers {
  HomeDrawers: ComponentType;
}

/** The drawers load with the home and not on their own: a card's button must find them there. */
export const homeRoutes = (tabs: TabsOfOthers, loadHomeDrawers: () => Promise<ComponentType>) => ({
  Auth: {
    Home: lazyScreen(async () => {
      const [{ Home }, HomeDrawers] = await Promise.all([import('./screens'), loadHomeDrawers()]);
      const parts = { ...tabs, HomeDrawers };
      return () => createElement(Home, { parts });
    }),
    ...lazyScreens(() => import('./screens'), ['UserProfile']),
  },
});
