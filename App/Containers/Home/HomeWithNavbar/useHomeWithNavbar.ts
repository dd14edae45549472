import { useEffect, useState } from 'react';
import { useBackKey } from '../../../Components/useBackNavigation';
import { homeTabs, selectHomeTab, useHomeParams } from '../../../Services/homeTabs';
import type { HomeTab } from '../../../Services/homeTabs';
import { trackState } from '../../../Services/tracking';
import { actions, startListening, store, useSelector } from '../../../Store';
import { useSession } from '../Session/useSession';
import { usePageView } from './usePageView';

type Sheet = 'operations' | 'menu';

const endEditing = () => void store.dispatch(actions.setIsEditingFavoriteOperations(false));

/** The selected tab, and all tabs opened so far: they stay mounted, and so keep their state. */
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

/** The open sheet, if any. Deep links open a sheet through the store. */
function useSheet() {
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const operationsRequested = useSelector((state) => state.home.operationsDrawerOpenFromDeeplink);
  const menuRequested = useSelector((state) => state.home.menuDrawerOpenFromDeeplink);
  const requested = operationsRequested ? 'operations' : menuRequested ? 'menu' : null;
  if (requested && requested !== sheet) setSheet(requested);
  useEffect(() => {
    if (!requested) return;
    store.dispatch(actions.setOperationsDrawerOpenFromDeeplink(false));
    store.dispatch(actions.setMenuDrawerOpenFromDeeplink(false));
  }, [requested]);

  // A link may lead to a tab while a sheet covers it, even to the tab that is already selected.
  useEffect(() => startListening({ actionCreator: actions.setHomeTabSelectedIndex, effect: () => setSheet(null) }), []);

  // Ends the editing also if a link or an expired session closes the sheet, which would open again with the editor.
  useEffect(() => endEditing, [sheet]);

  return {
    sheet,
    open(next: Sheet) {
      trackState(next === 'menu' ? 'homebanking.homepage.menu' : 'homebanking.homepage.menuOperazioni');
      setSheet(next);
    },
    close: () => setSheet(null),
  };
}

export function useHomeWithNavbar() {
  useSession();
  const { tab, opened } = useTabs();
  usePageView(tab);
  const { sheet, open, close } = useSheet();
  const [isLeaving, setIsLeaving] = useState(false);

  useBackKey(() => {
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
    onOperationsPress: () => (sheet ? close() : open('operations')),
    isLeaving,
    setIsLeaving,
    isEditing: useSelector((state) => state.home.isEditingFavoriteOperations),
  };
}
