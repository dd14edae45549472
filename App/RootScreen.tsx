import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { ConsentDrawer } from './Components/ConsentDrawer';
import { CoverHost } from './Components/CoverHost';
import { FeedbackDrawer } from './Components/FeedbackDrawer';
import { PushNotice } from './Components/PushNotice';
import { ZynIdleSessionDrawer } from './Components/ZynIdleSessionDrawer';
import { ZynLoader } from './Components/ZynLoader';
import { ZynNetworkStatusDrawer } from './Components/ZynNetworkStatusDrawer';
import { ZynNotification } from './Components/ZynNotification';
import { ZynPermissionsDrawer } from './Components/ZynPermissionsDrawer';
import { ZynPushNotificationOperationsDrawer } from './Components/ZynPushNotificationOperationsDrawer';
import { AppNavigator } from './Navigation';
import { startRootServices } from './Services/rootServices';
import { useSelector } from './Store';
import { ApplicationStyles } from './Theme';

/** All screens, and above them what any screen can raise through the store. */
export function ScreensAndCovers() {
  const isDemo = useSelector((state) => state.user.utenteTarvo);
  return (
    <View style={ApplicationStyles.screen.container}>
      <StatusBar barStyle="dark-content" />
      <CoverHost>
        <AppNavigator />
        <ZynLoader />
        <ZynNetworkStatusDrawer />
        <ZynPermissionsDrawer />
        <ZynIdleSessionDrawer />
        <ConsentDrawer />
        <FeedbackDrawer />
        <ZynPushNotificationOperationsDrawer />
      </CoverHost>
      <PushNotice />
      {/* Above the drawers too: what went wrong has to be seen. What the bank refuses the customer for show is no news. */}
      {!isDemo && <ZynNotification />}
    </View>
  );
}

export function RootScreen() {
  useEffect(startRootServices, []);
  return <ScreensAndCovers />;
}
