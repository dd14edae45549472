import { lazyScreens } from '../../Components/LazyScreen';
import type { InboxMessage } from '../../Models/push';

declare module '../../Services/navigation' {
  interface Routes {
    /** `loadCms`: the title may be another one by now. */
    MessageCenterScreen: { loadCms?: boolean } | undefined;
    MessageCenterDetail: { message?: InboxMessage } | undefined;
  }
}

export const messageRoutes = {
  Auth: lazyScreens(() => import('./screens'), ['MessageCenterScreen', 'MessageCenterDetail']),
};
