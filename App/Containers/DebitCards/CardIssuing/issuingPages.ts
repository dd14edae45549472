import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../../ProductServices/productPages';

export interface IssuingPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** What marketing calls it. */
  service: 'carta-deb-riemiss' | 'carta-cred-riemiss';
}

export const issuingPages = {
  DebitCardIssuing: {
    product: 'C_DEB',
    content: 'DebitCardReissueComponent',
    page: 'homebanking.prodotti.cartaDiDebito.riemissioneCarta',
    productName: 'carta_di_debito',
    service: 'carta-deb-riemiss',
  },
  CreditCardIssuing: {
    product: 'CA',
    content: 'CardIssuingComponent',
    page: 'homebanking.prodotti.cartaDiCredito.riemissioneCarta',
    productName: 'carta_di_credito',
    service: 'carta-cred-riemiss',
  },
} satisfies Record<string, IssuingPage>;
