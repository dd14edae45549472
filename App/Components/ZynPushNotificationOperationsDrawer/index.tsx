import { lateModule } from '../lateModule';

const useDrawer = lateModule(() => import('./Drawer'));

/**
 * Where customers approve what they have begun elsewhere: a login, a payment, another app. Stands once above all screens,
 * also before the login.
 */
export function ZynPushNotificationOperationsDrawer() {
  const drawer = useDrawer();
  return drawer ? <drawer.OperationsDrawer /> : null;
}
