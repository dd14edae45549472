import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';

interface RateModifyPage extends ProductPage {
  content?: ContentPage;
}

export interface CardRatePage extends RateModifyPage {
  productName: string;
  /** The product's name in the analytics of the confirmation page. */
  endName: string;
  /** The screen that opens when the customer leaves the confirmation page. */
  repayments: 'CreditCardRepayments' | 'PrivativeCreditLineRepayments';
}

export const cardRatePages = {
  CreditCardRateModify: {
    content: 'CreditCardRateModify',
    page: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.modificaImportoRata',
    productName: 'carta-di-credito',
    endName: 'carta di credito',
    repayments: 'CreditCardRepayments',
  },
  PrivativeCreditLineRateModify: {
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.modificaImportoRata',
    productName: 'linea-di-credito-privativa',
    endName: 'linea di credito privativa',
    repayments: 'PrivativeCreditLineRepayments',
  },
} satisfies ProductPages<string, CardRatePage>;

export const loanRatePages = {
  LoanRateModify: {
    content: 'LoanRateModifyComponent',
    page: 'homebanking.prodotti.prestitoPersonale.opzioniFlessibili.cambiaRata',
  },
} satisfies ProductPages<string, RateModifyPage>;
