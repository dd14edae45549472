import { useEffect } from 'react';
import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { useTexts } from '../../../Services/content';
import { goToHomeTab } from '../../../Services/homeTabs';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { texts } from './texts';

/** Opened by links to pages that don't exist. */
export function DeeplinkDefaultScreen() {
  const t = useTexts('DeeplinkDefaultScreen', texts);
  const isLogged = useSelector(userSelectors.getIsLogged);
  useEffect(() => trackState('areaPubblica.defaultDeeplink'), []);
  return (
    <InfoPage
      drawing="empty"
      title={t.title}
      text={t.text}
      button={isLogged ? { text: texts.button, onPress: goToHomeTab } : { text: 'Torna indietro', onPress: leavePage }}
    />
  );
}
