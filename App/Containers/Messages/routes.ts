import { lazyScreens } from '../../Components/LazyScreen';
import type { InboxMessage } from '../../Models/push';

declare module '../../Services/navigation' {
  interface Routes {
    /** `loadCms`: reload the content document with the screen's title, which may have changed. */
    MessageCenterScreen: { loadCms?: boolean } | undefined;
    MessageCenterDetail: { message?: InboxMessage } | undefined;
  }
}

export const messageRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['MessageCenterScreen', 'MessageCenterDetail']),
};
