import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../productPages';
import type { DocumentationRoute } from '../routes';

export interface DocumentationPage extends ProductPage {
  content: ContentPage;
  productName: string;
}

/** How the papers of each kind of product reach the customer, by the route that shows it. */
export const documentationPages: Record<DocumentationRoute, DocumentationPage> = {
  BankAccountPeriodicDocumentation: {
    product: 'C_COR',
    content: 'DigitalPaperOptionComponentCC',
    page: 'homebanking.prodotti.contoCorrente.documentazioniPeriodiche',
    productName: 'conto_corrente',
  },
  DepositAccountPeriodicDocumentation: {
    product: 'C_DEP',
    content: 'DigitalPaperOptionComponentCD',
    page: 'homebanking.prodotti.contoDeposito.documentazioniPeriodiche',
    productName: 'conto_deposito',
  },
  CreditCardPeriodicDocumentation: {
    product: 'CA',
    content: 'CardDocumentationsComponent',
    page: 'homebanking.prodotti.cartaDiCredito.documentazioniPeriodiche',
    productName: 'carta_di_credito',
  },
  LoanPeriodicDocumentation: {
    product: 'PP',
    content: 'LoanDocumentationsComponent',
    page: 'homebanking.prodotti.prestitoPersonale.documentazioniPeriodiche',
    productName: 'prestito_personale',
  },
  RotativeCreditPeriodicDocumentation: {
    product: 'CR',
    content: 'RotativeCreditDocumentationComponent',
    page: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'credito_rotativo',
  },
  PrivativeCreditLinePeriodicDocumentation: {
    product: 'LCP',
    content: 'PrivateCreditLineDocumentationsComponent',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'linea_di_credito_privativa',
  },
  TrivexPeriodicDocumentation: {
    product: 'VQ',
    content: 'TrivexPeriodicDocumentations',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'trivex',
  },
};
