import { Linking } from 'react-native';
import { isBankPage, isPartnerPage, toWebAddress } from '../Utils/webAddress';
import { navigate } from './navigation';

/**
 * Follows an address that stands in a text or an offer. Pages of the bank and its partners open inside the app, others in
 * the phone's browser, where nothing of the app reaches them. What is no web page opens nowhere.
 */
export function openWebPage(address: string | null | undefined, backButtonText = 'Indietro'): void {
  const uri = toWebAddress(address);
  if (isBankPage(uri) || isPartnerPage(uri)) navigate('WebView', { props: { uri, backButtonText } });
  else if (uri) Linking.openURL(uri).catch(() => {});
}
