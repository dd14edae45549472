import { createElement } from 'react';
import { lazyScreens } from '../../Components/LazyScreen';
import type { Screen } from '../../Components/LazyScreen';
import type { HomeParams } from '../../Services/homeTabs';

declare module '../../Services/navigation' {
  interface Routes {
    Home: HomeParams | undefined;
    UserProfile: undefined;
  }
}

/** What other areas show inside the home. */
export interface TabsOfOthers {
  loan: Screen;
  /** In the menu's tab. */
  INSURANCES: Screen;
  PROMOTIONS: Screen;
}

const { Home, UserProfile } = lazyScreens(() => import('./screens'), ['Home', 'UserProfile']);

export const homeRoutes = (tabs: TabsOfOthers) => ({
  Auth: { Home: Object.assign(() => createElement(Home, { tabs }), { prepare: Home.prepare }), UserProfile },
});
