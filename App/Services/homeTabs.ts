import { useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { actions, store, useSelector } from '../Store';
import { feedbackSelectors } from '../Store/feedbackSlice';
import { navigate } from './navigation';

/** The tabs of the home in the order of its bar. "options" has no content: the button for operations stands there. */
export const homeTabs = ['home', 'contiCards', 'options', 'loan', 'menu'] as const;

export type HomeTab = (typeof homeTabs)[number];

/** What the menu's tab can show. */
export type HomeMenuTabScreen = 'INSURANCES' | 'PROMOTIONS' | 'PROFILE';

/** The lists of the accounts-and-cards tab. */
export const ContiECarteTab = { CONTI: 0, CARTE: 1 } as const;

/** The lists of the promotions. */
export const PromotionsTab = { PROMOZIONI: 0, PRODOTTI: 1 } as const;

/** What whoever opens the home wants to find there. Each is taken once, and gone then. */
export interface HomeParams {
  goToTab?: HomeTab;
  menuScreen?: HomeMenuTabScreen;
  /** A `ContiECarteTab` or a `PromotionsTab`. */
  initialSelectedTab?: number;
  /** The product to bring forward. */
  dossierNumber?: string;
  [more: string]: unknown;
}

/** The home keeps the parameters that are not named: what nobody asked for must be named as missing. */
const nothing = { initialSelectedTab: undefined, dossierNumber: undefined };

export const selectHomeTab = (tab: HomeTab): void =>
  void store.dispatch(actions.setHomeTabSelectedIndex(homeTabs.indexOf(tab)));

/** Comes back to the home from wherever the customer is, and shows one of its tabs. */
function openTab(tab: HomeTab, params: HomeParams = {}): void {
  navigate('Home', { ...nothing, ...params });
  selectHomeTab(tab);
}

export const goToHomeTab = (): void => openTab('home');

/** Without a number the tab stays on the product that it shows. */
export const goToContiTab = (dossierNumber?: string): void =>
  openTab('contiCards', { initialSelectedTab: ContiECarteTab.CONTI, dossierNumber });

export const goToCarteTab = (dossierNumber?: string): void =>
  openTab('contiCards', { initialSelectedTab: ContiECarteTab.CARTE, dossierNumber });

export const goToLoansTab = (dossierNumber?: string): void => openTab('loan', { dossierNumber });

export const goToMenuTab = (menuScreen: HomeMenuTabScreen, params?: HomeParams): void =>
  openTab('menu', { ...params, menuScreen });

/** For what stands inside the home: what it was opened with, and how to take a parameter so that it counts once. */
export function useHomeParams() {
  const { params } = useRoute<RouteProp<{ Home: HomeParams | undefined }, 'Home'>>();
  const navigation = useNavigation<NavigationProp<{ Home: HomeParams | undefined }>>();
  return { params: params ?? {}, setParams: (changed: HomeParams) => navigation.setParams(changed) };
}

/** Whoever only asks for one tab isn't drawn anew when the customer goes from one of the others to the next. */
export const useIsTabSelected = (tab: HomeTab): boolean =>
  useSelector((state) => homeTabs[feedbackSelectors.getHomeTabSelectedIndex(state)] === tab);

/** Tells a tab that the customer has come back to it from another one; the first time it shows is no return. */
export function useHomeTabSelected(tab: HomeTab, onSelectedAgain: () => void): void {
  const selected = useIsTabSelected(tab);
  const known = useRef(false);
  const tell = useEffectEvent(onSelectedAgain);
  useEffect(() => {
    if (selected && known.current) tell();
    known.current = true;
  }, [selected]);
}
