import { useState } from 'react';
import { closePreferenceCentre, giveConsent, useConsentScreen } from '../../Device/consent';
import { lateModule } from '../lateModule';
import { ZynDrawer } from '../ZynDrawer';

const useScreens = lateModule(() => import('./screens'));

function Content({ screen }: { screen: 'banner' | 'preferences' }) {
  const screens = useScreens();
  if (!screens) return null;
  return screen === 'banner' ? <screens.Banner /> : <screens.PreferenceCentre />;
}

/** Asks the customer which usage data the app may record. Rendered once, above all screens. */
export function ConsentDrawer() {
  const screen = useConsentScreen();
  // Keeps the content visible while the drawer slides away.
  const [lastScreen, setLastScreen] = useState(screen);
  if (screen && screen !== lastScreen) setLastScreen(screen);

  // Closing the banner counts as a refusal: the app records usage only with an explicit consent.
  const close = () => void (screen === 'banner' ? giveConsent(false) : closePreferenceCentre());
  return (
    <ZynDrawer visible={screen !== null} onClose={close} label="La tua privacy" swipeable={screen !== 'banner'}>
      {lastScreen && <Content key={lastScreen} screen={lastScreen} />}
    </ZynDrawer>
  );
}
