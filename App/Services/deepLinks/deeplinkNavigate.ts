import { Linking } from 'react-native';
import { actions, store } from '../../Store';
import { contentSelectors } from '../../Store/contentSlice';
import type { DrawerType } from '../../Store/homeSlice';
import { userSelectors } from '../../Store/userSelectors';
import { isTrivexApp, isZyneraApp, settings } from '../../Utils/settings';
import { isBankPage, isPartnerPage, toWebAddress } from '../../Utils/webAddress';
import { loadDocument } from '../content';
import { ContiECarteTab, homeTabs, PromotionsTab, selectHomeTab } from '../homeTabs';
import type { HomeParams, HomeTab } from '../homeTabs';
import { currentNavigator, isRouteOf, navigate, navigateByName } from '../navigation';
import type { RouteName } from '../navigation';
import { openFeedbackForm } from '../survey';

/** Where the bank's e-mails lead whoever has forgotten the password; a token follows. */
const CHANGE_PASSWORD = 'appBD/webapp/digital-bank-customer-login/modificaPassword';

const openToAnybody = ['Assistenza', 'Prelogin', 'Recovery', 'Signup', 'Login', 'WebView'];

const forDevelopers = ['HomePage', 'RSAExample', 'MyForm', 'MyPageStep'];

/** They say that the bank has taken an order: by a link they would say it of one that nobody has given. */
const confirmations = ['PinRequestConfirmation', 'ContractRequestConfirm'];

const isScreen = (name: string): boolean =>
  (isRouteOf('Auth', name) || isRouteOf('Login', name)) &&
  !confirmations.includes(name) &&
  !(settings.ENV === 'PRD' && forDevelopers.includes(name));

/** Pages of the bank's web site that the app shows itself, by their path. */
async function getAppScreenFromCMS(path: string): Promise<string | undefined> {
  if (!path) return 'DeeplinkDefaultScreen';
  // A screen's own name leads there without the list, which may be a long time coming.
  const loading = loadDocument('DeeplinkMapping');
  if (!isScreen(path)) await loading;
  const mapping = contentSelectors.getDocument(store.getState(), 'DeeplinkMapping')?.areaZero?.components?.[0];
  return mapping?.customParameters?.findLast(({ key }) => key?.trim() === path)?.value ?? undefined;
}

interface Link {
  /** As it came. */
  text: string;
  target: string;
  query: URLSearchParams;
  /** From the e-mail about a forgotten password. */
  fromEmail?: string;
}

/** Undefined for a link that leads nowhere. */
async function read(text: string): Promise<Link | undefined> {
  try {
    decodeURIComponent(text);
  } catch {
    return undefined;
  }
  const [path = ''] = text.split('?', 1);
  const query = new URLSearchParams(text.slice(path.length + 1));
  const isFromEmail = path.startsWith(`${CHANGE_PASSWORD}/`);
  const mapped = await getAppScreenFromCMS(isFromEmail ? CHANGE_PASSWORD : path);
  const fromEmail = isFromEmail ? path.slice(CHANGE_PASSWORD.length + 1) : undefined;
  return { text, target: mapped ?? path, query, fromEmail };
}

const leadNowhere = () => navigate('DeeplinkDefaultScreen');

/** The link is followed when the home is there. */
function keepUntilLogin(link: string): void {
  store.dispatch(actions.setPendingDeepLink(link));
  navigate('Login');
}

function openWebPage({ text, query }: Link): void {
  if (query.get('private')?.trim() === 'true' && !store.getState().user.logged) return keepUntilLogin(text);
  const given = query.get('url');
  const uri = toWebAddress(given);
  if (isBankPage(uri) || isPartnerPage(uri)) {
    navigate('WebView', { props: { uri, bigTitle: query.get('bigTitle') ?? '', backButtonText: 'Indietro' } });
  } else if (uri && given?.trim().toLowerCase().startsWith('https:')) {
    // Anybody can make a link: strangers get nothing of the app, not even its frame.
    Linking.openURL(uri).catch(leadNowhere);
  } else {
    leadNowhere();
  }
}

/** Where the customer chooses the card that a drawer is about. */
const drawers = new Map<string, RouteName>(
  Object.entries({
    CA_PAUSE_RESUME: 'SupportScreenCA',
    C_DEB_PAUSE_RESUME: 'SupportScreenC_DEB',
    ATTIVA_CA: 'SupportScreenCA_ATTIVAZ',
    ATTIVA_C_DEB: 'SupportScreenC_DEB_ATTIVAZ',
    CA_RIEMISSIONE_PIN: 'SupportScreenCA_RIEMISSIONE_PIN',
    C_DEB_RIEMISSIONE_PIN: 'SupportScreenC_DEB_RIEMISSIONE_PIN',
  } satisfies Record<DrawerType, RouteName>),
);

const sections = new Map<string, number>([
  ['conti', ContiECarteTab.CONTI],
  ['cards', ContiECarteTab.CARTE],
  ['promo', PromotionsTab.PROMOZIONI],
  ['products', PromotionsTab.PRODOTTI],
]);

const isTab = (name: string): name is HomeTab => homeTabs.some((tab) => tab === name);

function showTab(tab: HomeTab, isMenuItself: boolean): void {
  if (tab === 'options') store.dispatch(actions.setOperationsDrawerOpenFromDeeplink(true));
  else if (tab === 'menu' && isMenuItself) store.dispatch(actions.setMenuDrawerOpenFromDeeplink(true));
  else selectHomeTab(tab);
}

function openDrawer(drawer: string): void {
  const choice = drawers.get(drawer);
  if (!choice) return;
  // The drawer opens over the page that it is asked on, and for the only debit card that is the home.
  const isHomes = drawer === 'C_DEB_RIEMISSIONE_PIN' && userSelectors.getDebitCardLight(store.getState()).length === 1;
  if (isHomes) {
    selectHomeTab('home');
    navigate('Home');
  }
  navigateByName(choice, { drawerType: drawer });
}

function openScreen({ target, query, fromEmail }: Link): void {
  const [tab, subTab, section, drawer] = ['tab', 'subTab', 'section', 'drawer'].map((key) => query.get(key) || '');
  const list = sections.get(section ?? '');
  const isValid = (!tab || isTab(tab)) && (!subTab || subTab === 'perTe') && (!section || list !== undefined);
  // The Trivex edition shows neither accounts and cards nor what else the bank offers.
  if (isTrivexApp() && (tab === 'contiCards' || subTab)) return leadNowhere();
  // Of a link that is wrong otherwise the home still shows what it names.
  if (tab && isTab(tab)) showTab(tab, !subTab && !section && !drawer);
  if (drawer) return openDrawer(drawer);
  if (!isValid) return leadNowhere();
  const params: HomeParams = {
    ...(subTab && { menuScreen: 'PROMOTIONS' }),
    ...(section && { initialSelectedTab: list }),
    ...(fromEmail && { fromEmail }),
  };
  navigateByName(target, params);
}

/**
 * Follows a link into the app: the name of a screen, or a path of the bank's web site that the app has a screen for, and
 * what the query says of it. Links come from anywhere: one that leads nowhere shows a page that says so.
 */
export async function deeplinkNavigate(text: string): Promise<void> {
  if (currentNavigator() === 'Token') {
    // Whoever is setting up the phone is not disturbed: the home comes next.
    store.dispatch(actions.setPendingDeepLink(text));
    return;
  }
  const link = await read(text);
  const { logged } = store.getState().user;
  // The survey runs in the main edition only.
  const isFeedback = link?.target === 'Feedback' && isZyneraApp();
  if (!link || !(isFeedback || isScreen(link.target))) return leadNowhere();
  if (!logged && !openToAnybody.includes(link.target)) return keepUntilLogin(text);

  store.dispatch(actions.setPendingDeepLink(null));
  if (isFeedback) openFeedbackForm();
  else if (link.target === 'WebView') openWebPage(link);
  // No link takes customers out of their session.
  else if (logged && !isRouteOf('Auth', link.target)) leadNowhere();
  else openScreen(link);
}
