import { useEffect, useState } from 'react';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { homeTabs, selectHomeTab, useHomeParams } from '../../../Services/homeTabs';
import type { HomeTab } from '../../../Services/homeTabs';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { useSession } from '../Session/useSession';
import { usePageView } from './usePageView';

type Sheet = 'operations' | 'menu';

const endEditing = () => void store.dispatch(actions.setIsEditingFavoriteOperations(false));

/** The tab that shows, and all that have shown: those stay as they are while the customer looks at another one. */
function useTabs() {
  const tab = homeTabs[useSelector((state) => state.home.homeTabSelectedIndex)] ?? 'home';
  const [opened, setOpened] = useState([tab]);
  if (!opened.includes(tab)) setOpened([...opened, tab]);

  const { params, setParams } = useHomeParams();
  const { goToTab } = params;
  useEffect(() => {
    if (!goToTab) return;
    if (homeTabs.includes(goToTab)) selectHomeTab(goToTab);
    setParams({ goToTab: undefined });
    // oxlint-disable-next-line react/exhaustive-deps -- only a new wish counts
  }, [goToTab]);
  return { tab, opened };
}

/** Which of the two sheets stands over the home. Links can ask for one as well. */
function useSheet() {
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const operationsAsked = useSelector((state) => state.home.operationsDrawerOpenFromDeeplink);
  const menuAsked = useSelector((state) => state.home.menuDrawerOpenFromDeeplink);
  const asked = operationsAsked ? 'operations' : menuAsked ? 'menu' : null;
  if (asked && asked !== sheet) setSheet(asked);
  useEffect(() => {
    if (!asked) return;
    store.dispatch(actions.setOperationsDrawerOpenFromDeeplink(false));
    store.dispatch(actions.setMenuDrawerOpenFromDeeplink(false));
  }, [asked]);

  // Also when the session ends meanwhile: the next customer is not to find it open.
  useEffect(() => endEditing, []);

  return {
    sheet,
    open(next: Sheet) {
      trackState(next === 'menu' ? 'homebanking.homepage.menu' : 'homebanking.homepage.menuOperazioni');
      setSheet(next);
    },
    close() {
      setSheet(null);
      endEditing();
    },
  };
}

export function useHomeWithNavbar() {
  useSession();
  const { tab, opened } = useTabs();
  usePageView(tab);
  const { sheet, open, close } = useSheet();
  const [isLeaving, setIsLeaving] = useState(false);

  useBackNavigation(() => {
    if (tab === 'home') setIsLeaving(true);
    else selectHomeTab('home');
    return true;
  });

  return {
    tab,
    opened,
    sheet,
    closeSheet: close,
    onTabPress: (pressed: HomeTab) => (pressed === 'menu' ? open('menu') : selectHomeTab(pressed)),
    /** The button in the middle closes whatever is open. */
    onOperationsPress: () => (sheet ? close() : open('operations')),
    isLeaving,
    setIsLeaving,
    isEditing: useSelector((state) => state.home.isEditingFavoriteOperations),
  };
}
