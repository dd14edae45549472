import { useEffect } from 'react';
import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { cmsText, useCms } from '../../../Services/content';
import { goToHomeTab } from '../../../Services/homeTabs';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { texts } from './texts';

/** Where links end that lead nowhere. */
export function DeeplinkDefaultScreen() {
  const [page] = useCms('DeeplinkDefaultScreen');
  const isLogged = useSelector(userSelectors.getIsLogged);
  useEffect(() => trackState('areaPubblica.defaultDeeplink'), []);
  return (
    <InfoPage
      drawing="empty"
      title={cmsText(page?.title, texts.title)}
      text={cmsText(page?.subtitle, texts.text)}
      button={isLogged ? { text: texts.button, onPress: goToHomeTab } : { text: 'Torna indietro', onPress: leavePage }}
    />
  );
}
