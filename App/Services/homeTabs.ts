import { useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { actions, store, useSelector } from '../Store';
import type { RootState } from '../Store';
import { navigate } from './navigation';

/** The tabs of the home in the order of its bar. "options" has no content: the button for operations stands there. */
export const homeTabs = ['home', 'contiCards', 'options', 'loan', 'menu'] as const;

export type HomeTab = (typeof homeTabs)[number];

/** What the menu's tab can show. */
type HomeMenuTabScreen = 'INSURANCES' | 'PROMOTIONS' | 'PROFILE';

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

const isSelected = (state: RootState, tab: HomeTab): boolean => homeTabs[state.home.homeTabSelectedIndex] === tab;

/** A tab's wish, from when the home has come to the tab. One that wishes nothing isn't drawn anew by a change of tabs. */
export const useOnHomeTab = <Wish>(tab: HomeTab, wish: Wish | undefined): Wish | undefined =>
  useSelector((state) => (isSelected(state, tab) ? wish : undefined));

/** Tells a tab that the customer has come back to it from another one; the first time it shows is no return. */
export function useHomeTabSelected(tab: HomeTab, onSelectedAgain: () => void): void {
  const tell = useEffectEvent(onSelectedAgain);
  useEffect(() => {
    let wasSelected = isSelected(store.getState(), tab);
    return store.subscribe(() => {
      const selected = isSelected(store.getState(), tab);
      // What is hidden can't be scrolled: by the next frame it shows.
      if (selected && !wasSelected) requestAnimationFrame(() => tell());
      wasSelected = selected;
    });
  }, [tab]);
}
