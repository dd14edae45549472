import { RootScreen } from './RootScreen';

export function App() {
  return <RootScreen />;
}
