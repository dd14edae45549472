import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { View } from 'react-native';
import { CoverHost } from './Components/CoverHost';
import { AppNavigator } from './Navigation';
import { startRootServices } from './Services/rootServices';
import { ApplicationStyles } from './Theme';

/** All screens, and above them what any screen can raise through the store. */
export function RootScreen() {
  useEffect(startRootServices, []);
  return (
    <View style={ApplicationStyles.screen.container}>
      <StatusBar style="dark" />
      <CoverHost>
        <AppNavigator />
      </CoverHost>
    </View>
  );
}
