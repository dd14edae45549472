import type { IdProduct } from '../../../Models/products';
import type { ContentPage } from '../../../Services/Http';
import type { RouteName } from '../../../Services/navigation';
import type { PageName } from '../../../Services/tracking';
import type { ServiceKey } from '../../../Utils/productCatalog';

export interface MovementList {
  product: Extract<IdProduct, 'C_COR' | 'C_DEP' | 'CA' | 'LC' | 'CR' | 'LCP' | 'VQ' | 'PP'>;
  /** Lists the paid instalments instead of the movements. */
  repayment?: boolean;
  /** The content document with the screen's titles. */
  content: ContentPage;
  page: PageName;
  /** The product's name in analytics, reported with a download. */
  productName?: string;
  statements?: RouteName;
  /** The service that must be enabled for the link to the statements. Some products use the credit card's service. */
  statementsService?: ServiceKey;
}

export const isAccountList = ({ product }: MovementList): boolean => product === 'C_COR' || product === 'C_DEP';

export const movementLists = {
  BankAccountTransactionHistory: {
    product: 'C_COR',
    content: 'BankAccountMovementsComponent',
    page: 'homebanking.prodotti.contoCorrente.listaMovimenti',
    productName: 'conto_corrente',
    statements: 'BankAccountStatementAndDocument',
  },
  DepositAccountTransactionHistory: {
    product: 'C_DEP',
    content: 'DepositAccountMovementsComponent',
    page: 'homebanking.prodotti.contoDeposito.listaMovimenti',
    productName: 'conto_deposito',
    statements: 'DepositAccountStatementAndDocument',
    statementsService: 'CA_DOCUMENTI',
  },
  CreditCardTransactionHistory: {
    product: 'CA',
    content: 'CreditCardMovementsComponent',
    page: 'homebanking.prodotti.cartaDiCredito.listaMovimenti',
    productName: 'carta_di_credito',
    statements: 'CreditCardStatementAndDocument',
    statementsService: 'CA_DOCUMENTI',
  },
  CreditLineTransactionHistory: {
    product: 'LC',
    content: 'CreditLineMovementsComponent',
    page: 'homebanking.prodotti.lineaDiCredito.listaMovimenti',
    productName: 'linea_di_credito',
    statements: 'CreditLineStatementAndDocument',
    statementsService: 'LC_DOCUMENTI',
  },
  RotativeCreditTransactionHistory: {
    product: 'CR',
    content: 'RotativeCreditMovementsComponent',
    page: 'homebanking.prodotti.creditoRotativo.listaMovimenti',
    productName: 'credito_rotativo',
    statements: 'RotativeCreditStatementAndDocument',
    statementsService: 'CR_DOCUMENTI',
  },
  PrivativeCreditLineTransactionHistory: {
    product: 'LCP',
    content: 'PrivativeCreditLineMovementsComponent',
    page: 'homebanking.prodotti.lcp.listaMovimenti',
    productName: 'linea_di_credito_privativa',
    statements: 'PrivativeCreditLineStatementAndDocument',
    statementsService: 'CA_DOCUMENTI',
  },
  TrivexTransactionHistory: {
    product: 'VQ',
    content: 'TrivexMovements',
    page: 'homebanking.prodotti.trivex.listaMovimenti',
    productName: 'trivex',
    statements: 'TrivexStatementAndDocument',
    statementsService: 'CA_DOCUMENTI',
  },
  CreditCardRepayments: {
    product: 'CA',
    repayment: true,
    content: 'CreditCardRepaymentComponent',
    page: 'homebanking.prodotti.cartaDiCredito.rimborsiERate',
  },
  PrivativeCreditLineRepayments: {
    product: 'LCP',
    repayment: true,
    content: 'PrivativeCreditRepaymentComponent',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate',
    productName: 'linea_di_credito_privativa',
  },
  TrivexRepayments: {
    product: 'VQ',
    repayment: true,
    content: 'TrivexRepayments',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.rimborsiERate',
    productName: 'trivex',
  },
  LoanRepayments: {
    product: 'PP',
    repayment: true,
    content: 'LoanRepaymentsComponent',
    page: 'homebanking.prodotti.prestitoPersonale.rimborsiERate',
    productName: 'prestito_personale',
    statements: 'LoanStatementAndDocument',
    statementsService: 'PP_DOCUMENTI',
  },
} satisfies Partial<Record<RouteName, MovementList>>;
