import { navigate } from '../../Services/navigation';
import { settings } from '../../Utils/settings';

/** The bank's web site, behind the customer's login. */
export const bankingArea = () => `${settings.baseBancaDigitaleURL}/private-area`;
const customerArea = () => `${settings.baseURL}/clienti/webapp/customer-area/#`;

const digitalBank = ['promo-cqs', 'prestito', 'conto-corrente', 'carta-prepagata', 'conto-deposito', 'polizza-libera'];
const customersWebApp = ['promo-carta', 'rata-vesno', 'lumora', 'quelba'];

/** Which of the bank's sites has the page. */
function baseOf(path: string): string | undefined {
  const isOneOf = (names: string[]) => names.some((name) => path.includes(`LEAD/${name}`));
  if (isOneOf(digitalBank)) return bankingArea();
  if (isOneOf(customersWebApp)) return `${customerArea()}/private-area`;
  return path.includes('private-area') ? customerArea() : undefined;
}

/** Opens an offer's page with its reference. A page that no site has opens nothing. */
export function openLeadPage(path: string, reference?: string): void {
  const base = baseOf(path);
  const whole = [path, reference]
    .filter(Boolean)
    .join('/')
    .replace(/\/{2,}/g, '/');
  if (base) openBankPage(`${base}/${whole}`);
}

export const openBankPage = (uri: string, sharedCookiesEnabled = true): void =>
  navigate('WebView', { props: { uri, backButtonText: 'Home', sharedCookiesEnabled } });
