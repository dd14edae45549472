import { View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/** Loads no page. Tests find this view by its label, and call its props as a web page would. */
export const WebView = (props: WebViewProps) => <View {...(props as object)} />;
