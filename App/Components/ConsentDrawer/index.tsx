import { useState } from 'react';
import { closePreferenceCentre, giveConsent, useConsentScreen } from '../../Device/consent';
import { lateModule } from '../lateModule';
import { ZynDrawer } from '../ZynDrawer';

const useTexts = lateModule(() => import('./screens'));

function Content({ screen }: { screen: 'banner' | 'preferences' }) {
  const texts = useTexts();
  if (!texts) return null;
  return screen === 'banner' ? <texts.Banner /> : <texts.PreferenceCentre />;
}

/** The customer's say in what the app may record. Stands once, above all screens. */
export function ConsentDrawer() {
  const screen = useConsentScreen();
  // What the drawer holds stays while it leaves.
  const [last, setLast] = useState(screen);
  if (screen && screen !== last) setLast(screen);

  // Who waves the banner away has said no: nothing is recorded without a yes.
  const close = () => void (screen === 'banner' ? giveConsent(false) : closePreferenceCentre());
  return (
    <ZynDrawer visible={screen !== null} onClose={close} label="La tua privacy" swipeable={screen !== 'banner'}>
      {last && <Content key={last} screen={last} />}
    </ZynDrawer>
  );
}
