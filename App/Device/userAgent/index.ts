import Constants from 'expo-constants';

let known: Promise<string | null> | undefined;

/** What the phone's web view calls itself: the app's own calls and the bank's pages share one web session. */
export const getUserAgent = (): Promise<string | null> =>
  (known ??= Constants.getWebViewUserAgentAsync().catch(() => null));
