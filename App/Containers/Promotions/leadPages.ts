import { navigate } from '../../Services/navigation';
import { settings } from '../../Utils/settings';

/** The bank's web site for logged-in customers. */
export const bankingArea = () => `${settings.baseBancaDigitaleURL}/private-area`;
const customerArea = () => `${settings.baseURL}/clienti/webapp/customer-area/#`;

const digitalBank = ['promo-cqs', 'prestito', 'conto-corrente', 'carta-prepagata', 'conto-deposito', 'polizza-libera'];
const customersWebApp = ['promo-carta', 'rata-vesno', 'lumora', 'quelba'];

/** The bank's site that has the page; undefined if none of them has it. */
function baseOf(path: string): string | undefined {
  const isOneOf = (names: string[]) => names.some((name) => path.includes(`LEAD/${name}`));
  if (isOneOf(digitalBank)) return bankingArea();
  if (isOneOf(customersWebApp)) return `${customerArea()}/private-area`;
  return path.includes('private-area') ? customerArea() : undefined;
}

/** Opens an offer's web page with the offer's reference. Does nothing if none of the bank's sites has the page. */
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
