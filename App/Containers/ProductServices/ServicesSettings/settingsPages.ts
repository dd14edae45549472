import type { ProductPage, ProductPages } from '../productPages';
import type { SettingsRoute } from '../routes';

export const settingsPages: ProductPages<SettingsRoute, ProductPage> = {
  BankAccountServicesSettings: {
    page: 'homebanking.prodotti.contoCorrente.serviziEImpostazioni',
  },
  DepositAccountServicesSettings: {
    page: 'homebanking.prodotti.contoDeposito.serviziEImpostazioni',
  },
  DebitCardServicesSettings: {
    page: 'homebanking.prodotti.cartaDiDebito.serviziEImpostazioni',
  },
  CreditCardServicesSettings: {
    page: 'homebanking.prodotti.cartaDiCredito.serviziEImpostazioni',
  },
  LoanServicesSettings: {
    page: 'homebanking.prodotti.prestitoPersonale.serviziEImpostazioni',
  },
  RotativeCreditServicesSettings: {
    page: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni',
  },
  PrivativeCreditLineServicesSettings: {
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni',
  },
  TrivexServicesSettings: {
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni',
  },
  PolizzeLibereServicesSettings: {
    page: 'homebanking.prodotti.polizzeLibere.serviziEImpostazioni',
  },
};
