import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { RepaymentModifyRoute } from '../routes';

export interface RepaymentModifyPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** The product's name in the signature service. */
  productType: string;
  /** The screen that opens when the customer leaves the last page. */
  repayments:
    | 'CreditCardRepayments'
    | 'LoanRepayments'
    | 'RotativeCreditTransactionHistory'
    | 'PrivativeCreditLineRepayments'
    | 'TrivexRepayments';
}

const root = 'homebanking.prodotti';

export const repaymentModifyPages: ProductPages<RepaymentModifyRoute, RepaymentModifyPage> = {
  CreditCardRepaymentModify: {
    content: 'CreditCardRepaymentModify',
    page: `${root}.cartaDiCredito.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'carta-di-credito',
    productType: 'creditCard',
    repayments: 'CreditCardRepayments',
  },
  LoanRepaymentModify: {
    content: 'LoanRepaymentModifyComponent',
    page: `${root}.prestitoPersonale.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'prestito-personale',
    productType: 'pp',
    repayments: 'LoanRepayments',
  },
  RotativeCreditRepaymentModify: {
    content: 'RotativeCreditRepaymentModifyComponent',
    page: `${root}.creditoRotativo.listaMovimenti.modificaModalitaDiRimborso`,
    productName: 'credito-rotativo',
    productType: 'rotativeCredit',
    repayments: 'RotativeCreditTransactionHistory',
  },
  PrivativeCreditLineRepaymentModify: {
    content: 'PrivativeCreditLineRepaymentModifyComponent',
    page: `${root}.lcp.serviziEImpostazioni.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'linea-di-credito-privativa',
    productType: 'lcp',
    repayments: 'PrivativeCreditLineRepayments',
  },
  TrivexRepaymentModify: {
    content: 'TrivexRepaymentModify',
    page: `${root}.trivex.serviziEImpostazioni.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'trivex',
    productType: 'vq',
    repayments: 'TrivexRepayments',
  },
};
