import type { ProductPage } from '../productPages';
import type { SettingsRoute } from '../routes';

/** The services and settings of every kind of product, by the route that shows them. */
export const settingsPages: Record<SettingsRoute, ProductPage> = {
  BankAccountServicesSettings: {
    product: 'C_COR',
    page: 'homebanking.prodotti.contoCorrente.serviziEImpostazioni',
  },
  DepositAccountServicesSettings: {
    product: 'C_DEP',
    page: 'homebanking.prodotti.contoDeposito.serviziEImpostazioni',
  },
  DebitCardServicesSettings: {
    product: 'C_DEB',
    page: 'homebanking.prodotti.cartaDiDebito.serviziEImpostazioni',
  },
  CreditCardServicesSettings: {
    product: 'CA',
    page: 'homebanking.prodotti.cartaDiCredito.serviziEImpostazioni',
  },
  LoanServicesSettings: {
    product: 'PP',
    page: 'homebanking.prodotti.prestitoPersonale.serviziEImpostazioni',
  },
  RotativeCreditServicesSettings: {
    product: 'CR',
    page: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni',
  },
  PrivativeCreditLineServicesSettings: {
    product: 'LCP',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni',
    parameter: 'dossierNumber',
  },
  TrivexServicesSettings: {
    product: 'VQ',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni',
    parameter: 'dossierNumber',
  },
  PolizzeLibereServicesSettings: {
    product: 'POLIZ_LIB',
    page: 'homebanking.prodotti.polizzeLibere.serviziEImpostazioni',
    parameter: 'dossierNumber',
  },
};
