import { navigate } from '../../Services/navigation';
import { settings } from '../../Utils/settings';

/** Customers apply for a new policy on the bank's web site. */
export const askForPolicy = (backButtonText = 'Indietro') =>
  navigate('WebView', {
    props: { uri: `${settings.baseBancaDigitaleURL}/ondeva/configurator`, backButtonText, sharedCookiesEnabled: true },
  });
