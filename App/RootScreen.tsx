import { AppNavigator } from './Navigation';

export function RootScreen() {
  return <AppNavigator />;
}
