import { lazyScreens } from '../../Components/LazyScreen';
import { LoaderScreen } from './Loader/LoaderScreen';

type WithText = {
  /** The text from the content document. Without it the page shows its built-in text. */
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
  // The loader is part of the app's first download, so that the start doesn't wait for another one.
  Startup: {
    Loader: LoaderScreen,
    ...lazyScreens(() => import('./screens'), ['ServicePage', 'Permissions', 'AppUpdate']),
  },
};
