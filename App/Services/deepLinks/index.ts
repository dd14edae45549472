import { Linking } from 'react-native';
import { actions, startListening, store } from '../../Store';
import { settings } from '../../Utils/settings';
import { loadDocument } from '../content';
import { getNavigationState } from '../navigation';

const follow = (link: string) =>
  void import('./deeplinkNavigate').then(({ deeplinkNavigate }) => deeplinkNavigate(link));

/** What follows the bank's address. In a browser `/?link=` stands before what is more than the name of a screen. */
const linkOf = (url: string) => url.replace(`${settings.baseURL}/`, '').replace(/^\?link=/, '');

const isExpos = (url: string) => /^exps?:|expo-development-client/.test(url);

/** The link that started the app gives its first page time to settle. */
const PAUSE = 1100;

/**
 * Follows the links that the phone hands to the app. While it starts they wait: there may be no going on, and nowhere to
 * come back to. Those that need a login are kept until the customer's products are there. Gives what ends it.
 */
export function startDeepLinks(): () => void {
  let waiting: string | undefined;

  function receive(url: string | null): void {
    const link = url && !isExpos(url) && linkOf(url);
    if (!link) return;
    if (store.getState().feedback.isPreLoginLoaded) follow(link);
    else waiting = link;
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  Linking.getInitialURL().then(
    (url) => (timer = setTimeout(() => receive(url), PAUSE)),
    () => {},
  );
  const listener = Linking.addEventListener('url', ({ url }) => receive(url));

  const stops = [
    startListening({
      predicate: (_action, now, before) => now.feedback.isPreLoginLoaded && !before.feedback.isPreLoginLoaded,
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
