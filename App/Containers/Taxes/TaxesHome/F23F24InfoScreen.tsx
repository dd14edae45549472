import { useEffect } from 'react';
import { InfoPage } from '../../../Components/InfoPage';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { texts } from './texts';

/**
 * Explains tax forms that can't be filled in in the app. Deep links have no parameters and show the text about the
 * ordinary F24.
 */
export function F23F24InfoScreen({ route }: ScreenProps<'F23F24Info'>) {
  const { cmsContent = texts.infoScreen_f24ordinario, trackingPath } = route.params ?? {};
  useEffect(() => {
    if (trackingPath) trackState(trackingPath);
  }, [trackingPath]);
  const { title, text, backButton } = cmsContent;
  return <InfoPage drawing="help" title={title} back={backButton} text={text} />;
}
