import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { CoverHost } from './Components/CoverHost';
import { lateModule } from './Components/lateModule';
import { ZynLoader } from './Components/ZynLoader';
import { AppNavigator } from './Navigation';
import type { FirstPage } from './Services/navigation';
import { ApplicationStyles } from './Theme';

const useCovers = lateModule(() => import('./Covers'));
const useServices = lateModule(() => import('./Services/rootServices'));

export function ScreensAndCovers({ first }: { first?: FirstPage }) {
  const covers = useCovers();
  return (
    <View style={ApplicationStyles.screen.container}>
      <StatusBar barStyle="dark-content" />
      <CoverHost>
        <AppNavigator first={first} />
        <ZynLoader />
        {covers && <covers.Drawers />}
      </CoverHost>
      {covers && <covers.Notices />}
    </View>
  );
}

export function RootScreen({ first }: { first: FirstPage }) {
  const services = useServices();
  useEffect(() => services?.startRootServices(), [services]);
  return <ScreensAndCovers first={first} />;
}
