import { useState } from 'react';
import { useSelector } from '../../Store';
import { lateModule } from '../lateModule';

const useDrawer = lateModule(() => import('./Drawer'));

function LateDrawer() {
  const drawer = useDrawer();
  return drawer ? <drawer.OperationsDrawer /> : null;
}

/**
 * Shows push messages: news, one-time codes, and requests to approve a login, a payment or access by another app.
 * Mounted once above all screens, also before the login.
 */
export function ZynPushNotificationOperationsDrawer() {
  const push = useSelector((state) => state.user.pushNotification);
  const [isNeeded, setIsNeeded] = useState(false);
  if (push && !isNeeded) setIsNeeded(true);
  return isNeeded ? <LateDrawer /> : null;
}
