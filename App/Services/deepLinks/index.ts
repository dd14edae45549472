import { Linking } from 'react-native';
import { actions, startListening, store } from '../../Store';
import { settings } from '../../Utils/settings';
import { loadDocument } from '../content';
import { currentNavigator, getNavigationState } from '../navigation';

const follow = (link: string) =>
  void import('./deeplinkNavigate').then(({ deeplinkNavigate }) => deeplinkNavigate(link));

/** What follows the bank's address. In a browser `/?link=` stands before what is more than the name of a screen. */
const linkOf = (url: string) => url.replace(`${settings.baseURL}/`, '').replace(/^\?link=/, '');

const isExpos = (url: string) => /^exps?:|expo-development-client/.test(url);

/** The link that started the app gives its first page time to settle. */
const PAUSE = 1100;

/** Came while the app was starting; the latest counts. */
let waiting: string | undefined;

/**
 * Follows a link that the phone or a message hands to the app. While it starts the link waits: there may be no going on,
 * and nowhere to come back to.
 */
export function receiveLink(url: string | null): void {
  const link = url && !isExpos(url) && linkOf(url);
  if (!link) return;
  if ((currentNavigator() ?? 'Startup') === 'Startup') waiting = link;
  else follow(link);
}

/**
 * Listens for links as long as the app runs. Those that need a login are kept until the customer's products are there.
 * Gives what ends it.
 */
export function startDeepLinks(): () => void {
  waiting = undefined;
  if (store.getState().app.isPreLoginLoaded) void loadDocument('DeeplinkMapping');
  let timer: ReturnType<typeof setTimeout> | undefined;
  Linking.getInitialURL().then(
    (url) => (timer = setTimeout(() => receiveLink(url), PAUSE)),
    () => {},
  );
  const listener = Linking.addEventListener('url', ({ url }) => receiveLink(url));

  const stops = [
    startListening({
      // At every start: without a permission there is more than one in a run.
      actionCreator: actions.setIsPreLoginLoaded,
      effect: () => {
        void loadDocument('DeeplinkMapping');
        if (waiting) follow(waiting);
        waiting = undefined;
      },
    }),
    startListening({
      actionCreator: actions.setUserProducts,
      effect: (_action, { getState }) => {
        const { logged, pendingDeepLink } = getState().user;
        // A session that has ended meanwhile has taken the home away.
        if (logged && pendingDeepLink && getNavigationState()[0]?.name === 'Home') follow(pendingDeepLink);
      },
    }),
  ];
  return () => {
    clearTimeout(timer);
    listener.remove();
    for (const stop of stops) stop();
  };
}
