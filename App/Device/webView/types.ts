import type { Ref } from 'react';

export interface WebPageHandle {
  goBack(): void;
  runScript(script: string): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  label: string;
  uri: string;
  method?: 'GET' | 'POST';
  /** The URL-encoded form fields of a POST request. */
  body?: string;
  /** Whether the page shares cookies, and so the session, with the app's own requests. */
  sharedCookies?: boolean;
  /**
   * JavaScript that runs in every page. Phones run it before the page's own scripts, browsers after the page has
   * loaded.
   */
  scriptBefore: string;
  /** JavaScript that runs in every page after it has loaded. */
  scriptAfter: string;
  /** Called before the page opens another address. Returns false to stop that. */
  mayLoad: (address: string) => boolean;
  /**
   * The page has redirected to a foreign site, and the browser has blocked that. The browser doesn't report the
   * address.
   */
  onForeignRedirect: () => void;
  onNavigated: (place: { url: string; canGoBack: boolean }) => void;
  onLoaded: () => void;
  /** Called with each text that a page sends by `ReactNativeWebView.postMessage`, and with that page's address. */
  onMessage: (text: string, from: string) => void;
  onFailed: (reason: string) => void;
}
