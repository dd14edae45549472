import { navigate } from '../../Services/navigation';
import { settings } from '../../Utils/settings';

/** New policies are put together on the bank's web pages. */
export const askForPolicy = (backButtonText = 'Indietro') =>
  navigate('WebView', {
    props: { uri: `${settings.baseBancaDigitaleURL}/ondeva/configurator`, backButtonText, sharedCookiesEnabled: true },
  });
