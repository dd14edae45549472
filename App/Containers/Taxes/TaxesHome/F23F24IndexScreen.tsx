import { useEffect } from 'react';
import { cmsText, useCms } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { PaymentHome } from '../../Payments/PaymentHome';
import { texts } from './texts';
import { useTaxTab } from './useTaxTab';

const page = 'homebanking.pagamenti.f23F24';

/** Where customers pay taxes, and see what has become of those that they have paid. */
export function F23F24IndexScreen() {
  const [text] = useCms('F23F24PaymentComponent');
  const tab = useTaxTab();
  useEffect(() => trackState(page), []);
  const { title, backButton, button1, button2, button3, button4, titleSection, viewAll } = texts.index;
  return (
    <PaymentHome
      title={cmsText(text?.title, title)}
      backText={backButton}
      buttons={[
        { text: button1, onPress: () => navigate('NuovoF24') },
        {
          text: button2,
          onPress: () =>
            navigate('F23F24Info', {
              cmsContent: texts.infoScreen_f24ordinario,
              trackingPath: `${page}.f24Ordinario`,
            }),
        },
        {
          text: button3,
          onPress: () =>
            navigate('F23F24Info', { cmsContent: texts.infoScreen_f24accise, trackingPath: `${page}.f24Accise` }),
        },
        { text: button4, onPress: () => navigate('NuovoF23') },
      ]}
      section={titleSection}
      tabs={[{ ...tab, title: undefined }]}
      all={{ text: viewAll, onPress: () => navigate('F23F24List') }}
    />
  );
}
