import { View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/** Shows no page: tests find it by its label, and let it say what a page would. */
export const WebView = (props: WebViewProps) => <View {...(props as object)} />;
