import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../productPages';

export interface RateModifyPage extends ProductPage {
  content?: ContentPage;
}

export interface CardRatePage extends RateModifyPage {
  productName: string;
  /** What analytics call the product at the end. */
  endName: string;
  /** Where the customer comes back to. */
  repayments: 'CreditCardRepayments' | 'PrivativeCreditLineRepayments';
}

export const cardRatePages = {
  CreditCardRateModify: {
    product: 'CA',
    content: 'CreditCardRateModify',
    page: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.modificaImportoRata',
    productName: 'carta-di-credito',
    endName: 'carta di credito',
    repayments: 'CreditCardRepayments',
  },
  PrivativeCreditLineRateModify: {
    product: 'LCP',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.modificaImportoRata',
    productName: 'linea-di-credito-privativa',
    endName: 'linea di credito privativa',
    repayments: 'PrivativeCreditLineRepayments',
  },
} satisfies Record<string, CardRatePage>;

export const loanRatePage = {
  product: 'PP',
  content: 'LoanRateModifyComponent',
  page: 'homebanking.prodotti.prestitoPersonale.opzioniFlessibili.cambiaRata',
} satisfies RateModifyPage;
