import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { DocumentationRoute } from '../routes';

export interface DocumentationPage extends ProductPage {
  content: ContentPage;
  productName: string;
}

export const documentationPages: ProductPages<DocumentationRoute, DocumentationPage> = {
  BankAccountPeriodicDocumentation: {
    content: 'DigitalPaperOptionComponentCC',
    page: 'homebanking.prodotti.contoCorrente.documentazioniPeriodiche',
    productName: 'conto_corrente',
  },
  DepositAccountPeriodicDocumentation: {
    content: 'DigitalPaperOptionComponentCD',
    page: 'homebanking.prodotti.contoDeposito.documentazioniPeriodiche',
    productName: 'conto_deposito',
  },
  CreditCardPeriodicDocumentation: {
    content: 'CardDocumentationsComponent',
    page: 'homebanking.prodotti.cartaDiCredito.documentazioniPeriodiche',
    productName: 'carta_di_credito',
  },
  LoanPeriodicDocumentation: {
    content: 'LoanDocumentationsComponent',
    page: 'homebanking.prodotti.prestitoPersonale.documentazioniPeriodiche',
    productName: 'prestito_personale',
  },
  RotativeCreditPeriodicDocumentation: {
    content: 'RotativeCreditDocumentationComponent',
    page: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'credito_rotativo',
  },
  PrivativeCreditLinePeriodicDocumentation: {
    content: 'PrivateCreditLineDocumentationsComponent',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'linea_di_credito_privativa',
  },
  TrivexPeriodicDocumentation: {
    content: 'TrivexPeriodicDocumentations',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.documentazioniPeriodiche',
    productName: 'trivex',
  },
};
