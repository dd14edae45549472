import { NavigationContainer } from '@react-navigation/native';
import { Fragment, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';
import { useWindowDimensions } from 'react-native';
import { focusHeading } from '../Components/headingFocus';
import { onBackKey } from '../Device/backKey';
import {
  canNavigateBack,
  navigateBack,
  navigationRef,
  rootRoute,
  rootStateFor,
  setNavigators,
} from '../Services/navigation';
import type { FirstPage, Navigator } from '../Services/navigation';
import { createStack } from './stack';
import { tables } from './tables';
import { usePreloadScreens } from './usePreloadScreens';

const names = (navigator: Navigator) => Object.keys(tables[navigator]);

setNavigators(
  { Startup: names('Startup'), Login: names('Login'), Token: names('Token'), Auth: names('Auth') },
  () => void tables.Auth.Home?.prepare?.(),
);

/** Moves the focus to the heading whenever another screen shows, but not when only the screen's parameters change. */
function useHeadingFocus(): void {
  useEffect(() => {
    let shown: string | undefined;
    return navigationRef.addListener('state', () => {
      const route = navigationRef.getCurrentRoute() as { key: string } | undefined;
      if (route?.key !== shown) focusHeading();
      shown = route?.key;
    });
  }, []);
}

/**
 * Mounts the open screens anew when the customer changes the phone's text size. React Native 0.86 doesn't measure the
 * texts on them again, and would cut off larger ones, such as amounts.
 */
function UntilTextSizeChanges({ children }: PropsWithChildren) {
  const { fontScale } = useWindowDimensions();
  return <Fragment key={fontScale}>{children}</Fragment>;
}

const Root = createStack();

function stackOf(navigator: Navigator) {
  const Stack = createStack();
  // Preloads no screens during development, because the bundler would have to build all of them first.
  const screensToPreload = navigator === 'Auth' && !__DEV__ ? Object.values(tables.Auth) : [];
  return function NavigatorStack() {
    usePreloadScreens(screensToPreload);
    return (
      <Stack.Navigator
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <UntilTextSizeChanges>{children}</UntilTextSizeChanges>}
      >
        {Object.entries(tables[navigator]).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    );
  };
}

const stacks: Record<Navigator, () => React.JSX.Element> = {
  Startup: stackOf('Startup'),
  Login: stackOf('Login'),
  Token: stackOf('Token'),
  Auth: stackOf('Auth'),
};

/** Shows one navigator at a time. Opening another navigator removes the current one with all its screens. */
export function AppNavigator({ first }: { first?: FirstPage }) {
  const [start] = useState(() => first && rootStateFor(first));
  useHeadingFocus();
  useEffect(
    () =>
      onBackKey(() => {
        if (!canNavigateBack()) return false;
        navigateBack();
        return true;
      }),
    [],
  );
  return (
    <NavigationContainer ref={navigationRef} initialState={start} documentTitle={{ enabled: false }}>
      <Root.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {Object.entries(stacks).map(([name, component]) => (
          <Root.Screen key={name} name={rootRoute(name)} component={component} />
        ))}
      </Root.Navigator>
    </NavigationContainer>
  );
}
