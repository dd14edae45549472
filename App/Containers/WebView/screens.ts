export { WebViewScreen as WebView } from './WebViewScreen';
