import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CoverHost } from '../Components/CoverHost';
import { ZynLoader } from '../Components/ZynLoader';
import { ZynNotification } from '../Components/ZynNotification';
import { store } from '../Store';
import { loadFonts } from '../Theme';
import { firstPage } from './address';
import { GalleryPages } from './GalleryPages';

export function Gallery() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void loadFonts().finally(() => setReady(true));
  }, []);
  if (!ready) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <CoverHost>
          <GalleryPages firstPage={firstPage} />
        </CoverHost>
        <ZynLoader />
        <ZynNotification />
      </SafeAreaProvider>
    </Provider>
  );
}
