import type { ContentPage } from '../../../Services/Http';
import type { RouteName } from '../../../Services/navigation';
import type { ProductPage } from '../../ProductServices/productPages';

export interface AuthorizationPage extends ProductPage {
  content: ContentPage;
  page: `homebanking.prodotti.${'cartaDiCredito' | 'cartaDiDebito'}.gestioneAutorizzazioni`;
  productName: string;
  settings: RouteName & ('CreditCardServicesSettings' | 'DebitCardServicesSettings');
  toCard: string;
}

export const authorizationPages = {
  CreditCardAuthorizations: {
    product: 'CA',
    content: 'CreditCardAuthorizations',
    page: 'homebanking.prodotti.cartaDiCredito.gestioneAutorizzazioni',
    productName: 'carta-di-credito',
    settings: 'CreditCardServicesSettings',
    toCard: 'Torna a Carta di credito',
  },
  DebitCardAuthorizations: {
    product: 'C_DEB',
    content: 'DebitCardAuthorizations',
    page: 'homebanking.prodotti.cartaDiDebito.gestioneAutorizzazioni',
    productName: 'carta-di-debito',
    settings: 'DebitCardServicesSettings',
    toCard: 'Torna a Carta di debito',
  },
} satisfies Record<string, AuthorizationPage>;
