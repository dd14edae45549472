import { lazyScreens } from '../../Components/LazyScreen';
import { LoaderScreen } from './Loader/LoaderScreen';

type WithText = {
  /** The content document's own words; without them the page has some. */
  cmsText?: string;
};

declare module '../../Services/navigation' {
  interface Routes {
    Loader: undefined;
    ServicePage: WithText | undefined;
    Permissions: undefined;
    AppUpdate: WithText | undefined;
  }
}

export const startupRoutes = {
  // The start itself waits for no second download.
  Startup: {
    Loader: LoaderScreen,
    ...lazyScreens(() => import('./screens'), ['ServicePage', 'Permissions', 'AppUpdate']),
  },
};
