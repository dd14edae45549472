import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { StatementRoute } from '../routes';

export interface StatementPage extends ProductPage {
  content: ContentPage;
  title: string;
}

export const statementPages: ProductPages<StatementRoute, StatementPage> = {
  BankAccountStatementAndDocument: {
    content: 'BankAccountMovementsDocumentsComponent',
    page: 'homebanking.prodotti.contoCorrente.listaMovimenti.estrattoContoEDocumenti',
    title: 'Conto corrente',
    productName: 'conto_corrente',
  },
  DepositAccountStatementAndDocument: {
    content: 'DepositAccountMovementsDocumentsComponent',
    page: 'homebanking.prodotti.contoDeposito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Conto Deposito',
    productName: 'conto_deposito',
  },
  CreditCardStatementAndDocument: {
    content: 'CreditCardMovementsDocumentsComponent',
    page: 'homebanking.prodotti.cartaDiCredito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Carta di Credito',
    productName: 'credit_card',
  },
  LoanStatementAndDocument: {
    content: 'LoanStatementComponent',
    page: 'homebanking.prodotti.prestitoPersonale.rimborsiERate.estrattoContoEDocumenti',
    title: 'Prestito personale',
    productName: 'loan',
  },
  CreditLineStatementAndDocument: {
    content: 'CreditLineMovementsDocumentsComponent',
    page: 'homebanking.prodotti.lineaDiCredito.listaMovimenti.estrattoContoEDocumenti',
    title: 'Linea di Credito',
    productName: 'credit_line',
  },
  RotativeCreditStatementAndDocument: {
    content: 'RotativeCreditMovementsDocumentsComponent',
    page: 'homebanking.prodotti.creditoRotativo.listaMovimenti.estrattoContoEDocumenti',
    title: 'Credito Rotativo',
    productName: 'rotative_credit',
  },
  FifthOfSalaryStatementAndDocument: {
    content: 'CQSMovementsDocumentsComponent',
    page: 'homebanking.prodotti.cessioneDelQuinto.estrattoContoEDocumenti',
    title: 'Cessione del Quinto',
    productName: 'cqs',
  },
  PrivativeCreditLineStatementAndDocument: {
    content: 'PrivativeCreditMovementsDocumentsComponent',
    page: 'homebanking.prodotti.lcp.listaMovimenti.estrattoContoEDocumenti',
    title: 'Linea di Credito Privativa',
    productName: 'privative_credit_line',
  },
  TrivexStatementAndDocument: {
    content: 'TrivexDocuments',
    page: 'homebanking.prodotti.trivex.listaMovimenti.estrattoContoEDocumenti',
    title: 'Trivex',
    productName: 'trivex',
  },
};
