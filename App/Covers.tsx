import { ConsentDrawer } from './Components/ConsentDrawer';
import { FeedbackDrawer } from './Components/FeedbackDrawer';
import { PushNotice } from './Components/PushNotice';
import { ZynIdleSessionDrawer } from './Components/ZynIdleSessionDrawer';
import { ZynNetworkStatusDrawer } from './Components/ZynNetworkStatusDrawer';
import { ZynNotification } from './Components/ZynNotification';
import { ZynPermissionsDrawer } from './Components/ZynPermissionsDrawer';
import { ZynPushNotificationOperationsDrawer } from './Components/ZynPushNotificationOperationsDrawer';
import { useSelector } from './Store';

/** What any screen can raise through the store. None of it has to be there before the first page. */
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

/** Above the drawers too: what went wrong has to be seen. */
export function Notices() {
  const isDemo = useSelector((state) => state.user.utenteTarvo);
  return (
    <>
      <PushNotice />
      {/* What the bank refuses the customer for show is no news. */}
      {!isDemo && <ZynNotification />}
    </>
  );
}
