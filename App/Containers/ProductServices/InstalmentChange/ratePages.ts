import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';

interface RateModifyPage extends ProductPage {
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
