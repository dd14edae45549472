import { Linking } from 'react-native';
import { isBankPage, isPartnerPage, toWebAddress } from '../Utils/webAddress';
import { navigate } from './navigation';

/**
 * Opens an address from a text or an offer. Pages of the bank and its partners open inside the app, others in the
 * phone's browser, which has no access to the app. Does nothing if the address isn't a web page.
 */
export function openWebPage(address: string | null | undefined, backButtonText = 'Indietro'): void {
  const uri = toWebAddress(address);
  if (isBankPage(uri) || isPartnerPage(uri)) navigate('WebView', { props: { uri, backButtonText } });
  else if (uri) Linking.openURL(uri).catch(() => {});
}
