import type { Ref } from 'react';

export interface WebPageHandle {
  goBack(): void;
  /** Runs a script in the page that shows. */
  runScript(script: string): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** For screen readers. */
  label: string;
  uri: string;
  method?: 'GET' | 'POST';
  /** Form fields, as they travel. */
  body?: string;
  /** Whether the page is in the same session as the app's own requests. */
  sharedCookies?: boolean;
  /** Runs in every page, before the page's own scripts where that is possible. */
  scriptBefore: string;
  /** Runs in every page once it has loaded. */
  scriptAfter: string;
  /** Whether the customer may go on to an address. */
  mayLoad: (address: string) => boolean;
  /** A page has forwarded to a stranger's by itself, and the browser has stopped it. It doesn't tell where to. */
  onForeignRedirect: () => void;
  onNavigated: (place: { url: string; canGoBack: boolean }) => void;
  onLoaded: () => void;
  /** What a page says with `ReactNativeWebView.postMessage`, and the address of that page. */
  onMessage: (text: string, from: string) => void;
  onFailed: (reason: string) => void;
}
