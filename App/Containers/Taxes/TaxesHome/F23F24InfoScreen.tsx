import { useEffect } from 'react';
import { InfoPage } from '../../../Components/InfoPage';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { texts } from './texts';

/** The forms that customers fill in elsewhere. A link from outside names none: then it is the ordinary one. */
export function F23F24InfoScreen({ route }: ScreenProps<'F23F24Info'>) {
  const { cmsContent = texts.infoScreen_f24ordinario, trackingPath } = route.params ?? {};
  useEffect(() => {
    if (trackingPath) trackState(trackingPath);
  }, [trackingPath]);
  const { title, text, backButton } = cmsContent;
  return <InfoPage drawing="help" title={title} back={backButton} text={text} />;
}
