import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { PrintRoute } from '../routes';

export interface PrintPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** Where analytics have another name for it once a code was sent. */
  codelineProduct?: string;
  /** In the bank's log. */
  logName: string;
}

/** Slips to pay an instalment outside of the app, by the route that prints them. */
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
