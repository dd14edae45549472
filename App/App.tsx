import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ErrorBoundary } from './Components/ErrorBoundary';
import { FullScreenLoader } from './Components/FullScreenLoader';
import { UserInactivity } from './Components/UserInactivity';
import { keepReport } from './Device/crashReports';
import { onNativeError } from './Device/nativeErrors';
import { onScriptError } from './Device/scriptErrors';
import { RootScreen } from './RootScreen';
import { logConfiguration, writeLog } from './Services/logging';
import { restored, store } from './Store';
import { loadFonts } from './Theme';
import { toLogText } from './Utils/logEntry';

onScriptError((error, fatal) => {
  writeLog('ERROR', `A global exception was caught in the app's own code, fatal=(${fatal})`, error);
  if (fatal) keepReport(toLogText(error) ?? '');
});

onNativeError((text) => writeLog('ERROR', 'Native exception caught', text));

const logReady = () =>
  logConfiguration().catch(() => writeLog('ERROR', 'LoaderScreen: remote log disabled or not fully loaded'));

/** Without its typeface the app is still of use. */
const fontsReady = () => loadFonts().catch((error) => writeLog('ERROR', 'App: the typeface did not load', error));

export function App() {
  const [ready, setReady] = useState(false);

  useEffect(() => {
    void Promise.all([restored, logReady(), fontsReady()]).then(() => setReady(true));
  }, []);

  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ErrorBoundary>
          <UserInactivity>{ready ? <RootScreen /> : <FullScreenLoader />}</UserInactivity>
        </ErrorBoundary>
      </SafeAreaProvider>
    </Provider>
  );
}
