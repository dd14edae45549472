import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../productPages';
import type { RepaymentModifyRoute } from '../routes';

export interface RepaymentModifyPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** What the signature's service calls it. */
  productType: string;
  /** Where the customer comes back to. */
  repayments:
    | 'CreditCardRepayments'
    | 'LoanRepayments'
    | 'RotativeCreditTransactionHistory'
    | 'PrivativeCreditLineRepayments'
    | 'TrivexRepayments';
}

const root = 'homebanking.prodotti';

export const repaymentModifyPages: Record<RepaymentModifyRoute, RepaymentModifyPage> = {
  CreditCardRepaymentModify: {
    product: 'CA',
    content: 'CreditCardRepaymentModify',
    page: `${root}.cartaDiCredito.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'carta-di-credito',
    productType: 'creditCard',
    repayments: 'CreditCardRepayments',
  },
  LoanRepaymentModify: {
    product: 'PP',
    content: 'LoanRepaymentModifyComponent',
    page: `${root}.prestitoPersonale.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'prestito-personale',
    productType: 'pp',
    repayments: 'LoanRepayments',
  },
  RotativeCreditRepaymentModify: {
    product: 'CR',
    content: 'RotativeCreditRepaymentModifyComponent',
    page: `${root}.creditoRotativo.listaMovimenti.modificaModalitaDiRimborso`,
    productName: 'credito-rotativo',
    productType: 'rotativeCredit',
    repayments: 'RotativeCreditTransactionHistory',
  },
  PrivativeCreditLineRepaymentModify: {
    product: 'LCP',
    content: 'PrivativeCreditLineRepaymentModifyComponent',
    page: `${root}.lcp.serviziEImpostazioni.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'linea-di-credito-privativa',
    productType: 'lcp',
    repayments: 'PrivativeCreditLineRepayments',
  },
  TrivexRepaymentModify: {
    product: 'VQ',
    content: 'TrivexRepaymentModify',
    page: `${root}.trivex.serviziEImpostazioni.rimborsiERate.modificaModalitaDiRimborso`,
    productName: 'trivex',
    productType: 'vq',
    repayments: 'TrivexRepayments',
  },
};
