import { useEffect } from 'react';
import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { cmsText, useCms } from '../../../Services/content';
import { selectHomeTab } from '../../../Services/homeTabs';
import { navigate } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { texts } from './texts';

function goHome() {
  selectHomeTab('home');
  navigate('Home');
}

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
      button={isLogged ? { text: texts.button, onPress: goHome } : { text: 'Torna indietro', onPress: leavePage }}
    />
  );
}
