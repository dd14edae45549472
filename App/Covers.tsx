import { ConsentDrawer } from './Components/ConsentDrawer';
import { FeedbackDrawer } from './Components/FeedbackDrawer';
import { PushNotice } from './Components/PushNotice';
import { ZynIdleSessionDrawer } from './Components/ZynIdleSessionDrawer';
import { ZynNetworkStatusDrawer } from './Components/ZynNetworkStatusDrawer';
import { ZynNotification } from './Components/ZynNotification';
import { ZynPermissionsDrawer } from './Components/ZynPermissionsDrawer';
import { ZynPushNotificationOperationsDrawer } from './Components/ZynPushNotificationOperationsDrawer';
import { useSelector } from './Store';

/** The drawers that any screen can open through the store. They load after the first screen. */
export const Drawers = () => (
  <>
    <ZynNetworkStatusDrawer />
    <ZynPermissionsDrawer />
    <ZynIdleSessionDrawer />
    <ConsentDrawer />
    <FeedbackDrawer />
    <ZynPushNotificationOperationsDrawer />
  </>
);

/** Messages are drawn above the drawers, so that errors are always visible. */
export function Notices() {
  const isDemo = useSelector((state) => state.user.utenteTarvo);
  return (
    <>
      <PushNotice />
      {/* The bank refuses many requests of the demo customer. Don't show these errors. */}
      {!isDemo && <ZynNotification />}
    </>
  );
}
