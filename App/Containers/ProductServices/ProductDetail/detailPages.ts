import type { ContentPage } from '../../../Services/Http';
import type { RouteName } from '../../../Services/navigation';
import type { ContractType } from '../ContractDownload/contracts';
import type { ProductPage } from '../productPages';
import { texts } from './texts';

export interface DetailPage extends ProductPage {
  content: ContentPage;
  title: string;
  back?: string;
  contract?: ContractType;
}

/** The detail pages of most products. Each product's own screen draws its page with `ProductDetail`. */
export const detailPages = {
  CreditCardDetail: {
    product: 'CA',
    content: 'CreditCardDetail',
    page: 'homebanking.prodotti.cartaDiCredito.dettaglioCarta',
    title: texts.CA.title,
    contract: 'CREDIT_CARD',
  },
  DebitCardDetail: {
    product: 'C_DEB',
    content: 'DebitCardDetailComponent',
    page: 'homebanking.prodotti.cartaDiDebito.dettaglioCarta',
    title: texts.C_DEB.title,
    contract: 'DEBIT_CARD',
  },
  LoanDetails: {
    product: 'PP',
    content: 'LoanDetail',
    page: 'homebanking.prodotti.prestitoPersonale.dettaglioPrestito',
    title: texts.PP.title,
    contract: 'LOAN',
  },
  FifthOfSalaryDetail: {
    product: 'CQS',
    content: 'CQSDetails',
    page: 'homebanking.prodotti.cessioneDelQuinto.dettaglio',
    title: texts.CQS.title,
    back: 'Cessione del quinto',
    contract: 'CQS',
  },
  CreditLineDetail: {
    product: 'LC',
    content: 'CreditLineDetails',
    page: 'homebanking.prodotti.lineaDiCredito.dettaglio',
    title: texts.LC.title,
    back: 'Linea di credito',
  },
  RotativeCreditDetail: {
    product: 'CR',
    content: 'RotativeCreditDetail',
    page: 'homebanking.prodotti.creditoRotativo.dettaglio',
    title: texts.CR.title,
    contract: 'ROTATIVE_CREDIT',
  },
  PrivativeCreditLineDetail: {
    product: 'LCP',
    content: 'PrivativeCreditLineDetail',
    page: 'homebanking.prodotti.lcp.dettaglio',
    title: texts.LCP.title,
    contract: 'LCP',
  },
  TrivexDetail: {
    product: 'VQ',
    content: 'TrivexDetail',
    page: 'homebanking.prodotti.trivex.dettaglio',
    title: texts.VQ.title,
    back: 'Trivex',
    contract: 'VQ',
  },
  BankAccountDetail: {
    product: 'C_COR',
    content: 'BankAccountDetailsComponents',
    page: 'homebanking.prodotti.contoCorrente.dettaglioConto',
    title: texts.C_COR.title,
    contract: 'CONTO_CORRENTE',
  },
  DepositAccountDetail: {
    product: 'C_DEP',
    content: 'DepositAccountDetailsComponent',
    page: 'homebanking.prodotti.contoDeposito.dettaglioConto',
    title: texts.C_DEP.title,
    contract: 'CONTO_DEPOSITO',
  },
} satisfies Partial<Record<RouteName, DetailPage>>;
