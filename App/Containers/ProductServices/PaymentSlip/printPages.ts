import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { PrintRoute } from '../routes';

export interface PrintPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** The product's name in analytics after a code was sent, if it differs from `productName`. */
  codelineProduct?: string;
  logName: string;
}

export const printPages: ProductPages<PrintRoute, PrintPage> = {
  CreditCardPaymentPrint: {
    content: 'CreditCardPaymentPrint',
    page: 'homebanking.prodotti.cartaDiCredito.stampaBollettino',
    productName: 'carta di credito',
    logName: 'carta',
  },
  PrivativeCreditLinePaymentPrint: {
    content: 'LCPPaymentPrint',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.stampaBollettini',
    productName: 'linea di credito privativa',
    logName: 'lcp',
  },
  TrivexPaymentPrint: {
    content: 'TrivexPaymentPrint',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.stampaBollettini',
    productName: 'trivex',
    codelineProduct: 'linea di credito privativa',
    logName: 'trivex',
  },
};
