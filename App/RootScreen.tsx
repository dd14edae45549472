import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ConsentDrawer } from './Components/ConsentDrawer';
import { CoverHost } from './Components/CoverHost';
import { FeedbackDrawer } from './Components/FeedbackDrawer';
import { ZynNetworkStatusDrawer } from './Components/ZynNetworkStatusDrawer';
import { ZynPermissionsDrawer } from './Components/ZynPermissionsDrawer';
import { AppNavigator } from './Navigation';
import { startRootServices } from './Services/rootServices';
import { ApplicationStyles } from './Theme';

/** All screens, and above them what any screen can raise through the store: each lies over those before it. */
export function ScreensAndCovers() {
  return (
    <View style={ApplicationStyles.screen.container}>
      <StatusBar style="dark" />
      <CoverHost>
        <AppNavigator />
        <ZynNetworkStatusDrawer />
        <ZynPermissionsDrawer />
        <ConsentDrawer />
        <FeedbackDrawer />
      </CoverHost>
    </View>
  );
}

export function RootScreen() {
  useEffect(startRootServices, []);
  return <ScreensAndCovers />;
}
