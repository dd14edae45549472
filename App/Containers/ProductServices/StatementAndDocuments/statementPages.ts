import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../productPages';
import type { StatementRoute } from '../routes';

export interface StatementPage extends ProductPage {
  content: ContentPage;
  /** Names the product above its documents. */
  title: string;
}

/** The statements of every kind of product, by the route that shows them. */
export const statementPages: Record<StatementRoute, StatementPage> = {
  BankAccountStatementAndDocument: {
    product: 'C_COR',
    content: 'BankAccountMovementsDocumentsComponent',
    page: 'homebanking.prodotti.contoCorrente.listaMovimenti.estrattoContoEDocumenti',
    title: 'Conto corrente',
    productName: 'conto_corrente',
  },
  DepositAccountStatementAndDocument: {
    product: 'C_DEP',
    content: 'DepositAccountMovementsDocumentsComponent',
    page: 'homebanking.prodotti.contoDeposito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Conto Deposito',
    productName: 'conto_deposito',
  },
  CreditCardStatementAndDocument: {
    product: 'CA',
    content: 'CreditCardMovementsDocumentsComponent',
    page: 'homebanking.prodotti.cartaDiCredito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Carta di Credito',
    productName: 'credit_card',
  },
  LoanStatementAndDocument: {
    product: 'PP',
    content: 'LoanStatementComponent',
    page: 'homebanking.prodotti.prestitoPersonale.rimborsiERate.estrattoContoEDocumenti',
    title: 'Prestito personale',
    productName: 'loan',
  },
  CreditLineStatementAndDocument: {
    product: 'LC',
    content: 'CreditLineMovementsDocumentsComponent',
    page: 'homebanking.prodotti.lineaDiCredito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Linea di Credito',
    productName: 'credit_line',
  },
  RotativeCreditStatementAndDocument: {
    product: 'CR',
    content: 'RotativeCreditMovementsDocumentsComponent',
    page: 'homebanking.prodotti.creditoRotativo.listaMovimenti.estrattoContoEDocumenti',
    title: 'Credito Rotativo',
    productName: 'rotative_credit',
  },
  FifthOfSalaryStatementAndDocument: {
    product: 'CQS',
    content: 'CQSMovementsDocumentsComponent',
    page: 'homebanking.prodotti.cessioneDelQuinto.estrattoContoEDocumenti',
    title: 'Cessione del Quinto',
    productName: 'cqs',
  },
  PrivativeCreditLineStatementAndDocument: {
    product: 'LCP',
    content: 'PrivativeCreditMovementsDocumentsComponent',
    page: 'homebanking.prodotti.lcp.listaMovimenti.estrattoContoEDocumenti',
    title: 'Linea di Credito Privativa',
    productName: 'privative_credit_line',
  },
  TrivexStatementAndDocument: {
    product: 'VQ',
    content: 'TrivexDocuments',
    page: 'homebanking.prodotti.trivex.listaMovimenti.estrattoContoEDocumenti',
    title: 'Trivex',
    productName: 'trivex',
  },
};
