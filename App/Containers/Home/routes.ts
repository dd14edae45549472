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

interface OtherAreasTabs {
  loan: Screen;
  /** `INSURANCES` and `PROMOTIONS` have no tab of their own: they show inside the menu tab. */
  INSURANCES: Screen;
  PROMOTIONS: Screen;
}

export interface HomeParts extends OtherAreasTabs {
  HomeDrawers: ComponentType;
}

/** Loads the home together with its drawers: a press on a card opens a drawer, which must already be mounted. */
export const homeRoutes = (tabs: OtherAreasTabs, loadHomeDrawers: () => Promise<ComponentType>) => ({
  Auth: {
    Home: lazyScreen(async () => {
      const [{ Home }, HomeDrawers] = await Promise.all([import('./screens'), loadHomeDrawers()]);
      const parts = { ...tabs, HomeDrawers };
      return () => createElement(Home, { parts });
    }),
    ...lazyScreens(() => import('./screens'), ['UserProfile']),
  },
});
