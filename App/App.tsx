import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ErrorBoundary } from './Components/ErrorBoundary';
import { FullScreenLoader } from './Components/FullScreenLoader';
import { UserInactivity } from './Components/UserInactivity';
import { findFirstPage } from './Containers/Startup/Loader/startUp';
import { keepReport } from './Device/crashReports';
import { hasLoadingPage, removeLoadingPage } from './Device/loadingPage';
import { onScriptError } from './Device/scriptErrors';
import { RootScreen } from './RootScreen';
import { startLog, writeLog } from './Services/logging';
import type { FirstPage } from './Services/navigation';
import { preferencesRestored, store } from './Store';
import { loadFonts } from './Theme';
import { toLogText } from './Utils/logEntry';

onScriptError((error, fatal) => {
  writeLog('ERROR', `A global exception was caught in the app's own code, fatal=(${fatal})`, error);
  if (fatal) keepReport(toLogText(error) ?? '');
});

/** If the app's own fonts can't be loaded, the app starts with the phone's fonts. */
const fontsReady = () => loadFonts().catch((error) => writeLog('ERROR', 'App: the typeface did not load', error));

export function App() {
  const [first, setFirst] = useState<FirstPage>();

  useEffect(() => {
    startLog();
    void Promise.all([findFirstPage(), preferencesRestored, fontsReady()]).then(([page]) => setFirst(page));
  }, []);

  useEffect(() => {
    if (first) removeLoadingPage();
  }, [first]);

  const loader = hasLoadingPage() ? null : <FullScreenLoader />;
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ErrorBoundary>
          <UserInactivity>{first ? <RootScreen first={first} /> : loader}</UserInactivity>
        </ErrorBoundary>
      </SafeAreaProvider>
    </Provider>
  );
}
