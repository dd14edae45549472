import { lazyScreens } from '../../Components/LazyScreen';
import type { WebViewProps } from './useWebViewScreen';

declare module '../../Services/navigation' {
  interface Routes {
    WebView: { props: WebViewProps };
  }
}

const screens = lazyScreens(() => import('./screens'), ['WebView']);

export const webViewRoutes = { Login: screens, Auth: screens };
