import type { ContentPage } from '../../../Services/Http';
import type { ProductPage, ProductPages } from '../productPages';
import type { SmsRoute } from '../routes';
import type { AlertCode } from './catalogue';

type OfCard = 'antifrode' | 'disponibilita' | 'bonificoOAssegno' | 'promozioni';

/** The analytics pages of alerts. Each has the subpages "attiva", "modifica" and "disattiva". */
type AlertNode =
  | `homebanking.prodotti.cartaDiCredito.notificheSms.${OfCard}`
  | `homebanking.prodotti.lcp.serviziEImpostazioni.notificheSms.${'antifrode' | 'promozioni'}`
  | 'homebanking.prodotti.trivex.serviziEImpostazioni.notificheSms.antifrode'
  | 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni.notificheSms.antifrode'
  | 'homebanking.prodotti.cartaDiDebito.notificheSms.antifrode'
  | 'homebanking.prodotti.contoCorrente.notificheSms.avvisoSuperamentoSoglia'
  | 'homebanking.prodotti.prestitoPersonale.notificheSms.cambioESaltoRata';

/** The position of a text in the content document. A single number applies to all alerts of the product. */
type Place = number | Partial<Record<AlertCode, number>>;

export interface SmsPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** The alerts offered, each with its analytics page. `null`: analytics don't count this alert. */
  alerts: Partial<Record<AlertCode, AlertNode | null>>;
  /** The screen starts with a list of the product's alerts. Otherwise it shows the product's only alert. */
  hasList?: boolean;
  /** The step's name in analytics when an alert was changed. */
  stepName: string;
  places: {
    about: Place;
    off?: Place;
    phone: number;
    phoneOfChange?: number;
    promotions?: number;
    threshold?: number;
    recap?: number;
    done: { on: number; change: number; off: number };
  };
}

const ofCreditCard: Omit<SmsPage, 'product'> = {
  content: 'CreditCardNotification',
  page: 'homebanking.prodotti.cartaDiCredito.notificheSms',
  productName: 'carta-di-credito',
  hasList: true,
  alerts: {
    UTIL: 'homebanking.prodotti.cartaDiCredito.notificheSms.antifrode',
    DISPO: 'homebanking.prodotti.cartaDiCredito.notificheSms.disponibilita',
    ASSBON: 'homebanking.prodotti.cartaDiCredito.notificheSms.bonificoOAssegno',
    PROMOINST: 'homebanking.prodotti.cartaDiCredito.notificheSms.promozioni',
    EVASTA: null,
  },
  stepName: 'Notifiche e SMS',
  places: {
    about: { DISPO: 4, ASSBON: 3, UTIL: 1, PROMOINST: 2 },
    off: { DISPO: 13, ASSBON: 12, UTIL: 11, PROMOINST: 14 },
    phone: 5,
    promotions: 8,
    threshold: 6,
    recap: 7,
    done: { on: 9, change: 10, off: 15 },
  },
};

export const smsPages: ProductPages<SmsRoute, SmsPage> = {
  CreditCardNotificationSms: ofCreditCard,
  // Links to `NotificationSms` name no product: they mean the credit card.
  NotificationSms: ofCreditCard,
  PrivativeCreditLineNotificationSms: {
    content: 'LCPNotifications',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.notificheSms',
    productName: 'linea-di-credito-privativa',
    hasList: true,
    alerts: {
      UTIL: 'homebanking.prodotti.lcp.serviziEImpostazioni.notificheSms.antifrode',
      PROMOINST: 'homebanking.prodotti.lcp.serviziEImpostazioni.notificheSms.promozioni',
    },
    stepName: 'Notifiche e SMS',
    places: {
      about: { UTIL: 1, PROMOINST: 2 },
      off: { UTIL: 7, PROMOINST: 8 },
      phone: 3,
      promotions: 4,
      done: { on: 5, change: 6, off: 9 },
    },
  },
  TrivexNotificationSms: {
    content: 'TrivexNotifications',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.notificheSms.antifrode',
    productName: 'trivex',
    alerts: { UTIL: 'homebanking.prodotti.trivex.serviziEImpostazioni.notificheSms.antifrode' },
    stepName: 'Notifiche e SMS',
    places: { about: 0, off: 4, phone: 1, done: { on: 2, change: 3, off: 5 } },
  },
  LoanNotificationSms: {
    content: 'LoanNotification',
    page: 'homebanking.prodotti.prestitoPersonale.notificheSms.cambioESaltoRata',
    productName: 'prestito-personale',
    alerts: { EVASTA: 'homebanking.prodotti.prestitoPersonale.notificheSms.cambioESaltoRata' },
    stepName: 'Cambia o salta la rata',
    places: { about: 0, phone: 1, done: { on: 2, change: 2, off: 2 } },
  },
  RotativeCreditNotificationSms: {
    content: 'RotativeCreditNotification',
    page: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni.notificheSms.antifrode',
    productName: 'credito_rotativo',
    alerts: { UTIL: 'homebanking.prodotti.creditoRotativo.serviziEImpostazioni.notificheSms.antifrode' },
    stepName: 'Antifrode',
    places: { about: 0, phone: 1, done: { on: 2, change: 3, off: 5 } },
  },
  BankAccountNotificationSms: {
    content: 'BankAccountNotification',
    page: 'homebanking.prodotti.contoCorrente.notificheSms.avvisoSuperamentoSoglia',
    productName: 'conto-corrente',
    alerts: { AVVSALDO: 'homebanking.prodotti.contoCorrente.notificheSms.avvisoSuperamentoSoglia' },
    stepName: 'Avviso superamento soglia',
    places: { about: 0, off: 3, phone: 1, phoneOfChange: 2, done: { on: 4, change: 5, off: 6 } },
  },
  DebitCardNotificationSms: {
    content: 'DebitCardNotification',
    page: 'homebanking.prodotti.cartaDiDebito.notificheSms.antifrode',
    productName: 'carta-di-debito',
    alerts: { UTIL: 'homebanking.prodotti.cartaDiDebito.notificheSms.antifrode' },
    stepName: 'Antifrode',
    places: { about: 0, off: 6, phone: 1, threshold: 2, recap: 3, done: { on: 4, change: 5, off: 7 } },
  },
};
