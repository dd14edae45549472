import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../../ProductServices/productPages';

export interface IssuingPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** Name of the service in marketing events. */
  service: 'carta-deb-riemiss' | 'carta-cred-riemiss';
  /** Names of the requests in log entries. */
  calls: { prepare: string; prove: string; execute: string };
}

export const issuingPages = {
  DebitCardIssuing: {
    product: 'C_DEB',
    content: 'DebitCardReissueComponent',
    page: 'homebanking.prodotti.cartaDiDebito.riemissioneCarta',
    productName: 'carta_di_debito',
    service: 'carta-deb-riemiss',
    calls: { prepare: 'PREPARE prepareReissuing', prove: 'reissuing', execute: 'reissuing' },
  },
  CreditCardIssuing: {
    product: 'CA',
    content: 'CardIssuingComponent',
    page: 'homebanking.prodotti.cartaDiCredito.riemissioneCarta',
    productName: 'carta_di_credito',
    service: 'carta-cred-riemiss',
    calls: { prepare: 'requestOtp', prove: 'validOtp', execute: 'issueCard' },
  },
} satisfies Record<string, IssuingPage>;
