import { useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { actions, store, useSelector } from '../Store';
import type { RootState } from '../Store';
import { navigate } from './navigation';

/** The home's tabs, in the order of the tab bar. "options" has no content: it is the button for operations. */
export const homeTabs = ['home', 'contiCards', 'options', 'loan', 'menu'] as const;

export type HomeTab = (typeof homeTabs)[number];

type HomeMenuTabScreen = 'INSURANCES' | 'PROMOTIONS' | 'PROFILE';

export const ContiECarteTab = { CONTI: 0, CARTE: 1 } as const;

export const PromotionsTab = { PROMOZIONI: 0, PRODOTTI: 1 } as const;

/** The parameters for opening the home. The home removes them after their first use, except `menuScreen`. */
export interface HomeParams {
  goToTab?: HomeTab;
  menuScreen?: HomeMenuTabScreen;
  /** The list to show first inside the tab: a `ContiECarteTab` or a `PromotionsTab`. */
  initialSelectedTab?: number;
  /** The dossier number of the product that the home's tab shows first. */
  dossierNumber?: string;
  [more: string]: unknown;
}

/** Navigating to `Home` merges parameters with the old ones, so unused ones must be set to `undefined`. */
const unusedParams = { initialSelectedTab: undefined, dossierNumber: undefined };

export const selectHomeTab = (tab: HomeTab): void =>
  void store.dispatch(actions.setHomeTabSelectedIndex(homeTabs.indexOf(tab)));

function openTab(tab: HomeTab, params: HomeParams = {}): void {
  navigate('Home', { ...unusedParams, ...params });
  selectHomeTab(tab);
}

export const goToHomeTab = (): void => openTab('home');

/** Opens the list of accounts. Without a dossier number the tab keeps showing the current account. */
export const goToContiTab = (dossierNumber?: string): void =>
  openTab('contiCards', { initialSelectedTab: ContiECarteTab.CONTI, dossierNumber });

export const goToCarteTab = (dossierNumber?: string): void =>
  openTab('contiCards', { initialSelectedTab: ContiECarteTab.CARTE, dossierNumber });

export const goToLoansTab = (dossierNumber?: string): void => openTab('loan', { dossierNumber });

export const goToMenuTab = (menuScreen: HomeMenuTabScreen, params?: HomeParams): void =>
  openTab('menu', { ...params, menuScreen });

/** For components inside the home: reads the home's parameters, and removes a parameter after its use. */
export function useHomeParams() {
  const { params } = useRoute<RouteProp<{ Home: HomeParams | undefined }, 'Home'>>();
  const navigation = useNavigation<NavigationProp<{ Home: HomeParams | undefined }>>();
  return { params: params ?? {}, setParams: (changed: HomeParams) => navigation.setParams(changed) };
}

const isSelected = (state: RootState, tab: HomeTab): boolean => homeTabs[state.home.homeTabSelectedIndex] === tab;

/** Returns `value` while the home shows `tab`, else `undefined`. The component rerenders only if that changes. */
export const useOnHomeTab = <Value>(tab: HomeTab, value: Value | undefined): Value | undefined =>
  useSelector((state) => (isSelected(state, tab) ? value : undefined));

/** Calls back when the customer returns to the tab from another one, but not when the tab first opens. */
export function useHomeTabSelected(tab: HomeTab, onSelectedAgain: () => void): void {
  const notify = useEffectEvent(onSelectedAgain);
  useEffect(() => {
    let wasSelected = isSelected(store.getState(), tab);
    return store.subscribe(() => {
      const selected = isSelected(store.getState(), tab);
      // Wait for the next frame: a hidden tab can't be scrolled, and the tab becomes visible only then.
      if (selected && !wasSelected) requestAnimationFrame(() => notify());
      wasSelected = selected;
    });
  }, [tab]);
}
