/**
 * Settings of a build or a server. The browser build reads them from index.html, where the server writes them, so that
 * one build works for every edition and address. Builds for phones read the EXPO_PUBLIC_ environment variables.
 */
export interface Settings {
  /** "PRD" in production, "TST" and "SVI" in test. */
  ENV: string;
  APP: 'ZYNERA' | 'TRIVEX';
  /** The addresses below must not end with "/". */
  baseURL: string;
  baseApiURL: string;
  baseBancaDigitaleURL: string;
  baseCmsURL: string;
  baseCmsURLBancaDigitale: string;
  baseCmsURLAssistenza: string;
  trackingRequestInProgress: string;
  publicDocumentsURL: string;
  sustainabilityPartnerURL: string;
  /** The sandbox server, which replaces services such as analytics and push messages. Empty in production. */
  sandboxURL: string;
  /** The bank's code (ABI) in Italian IBANs. */
  OWN_ABI_CODE: string;
  /** Milliseconds after which a request without an answer fails. */
  requestTimeout: number;
  /** Hosts of partners whose web pages may open inside the app, in addition to the bank's own hosts. */
  trustedHosts: string[];
  appStoreURL: string;
  playStoreURL: string;
  /** User names, in lower case, of testers who can use the phone's wallet even while the wallet is switched off. */
  walletTestUsers: string[];
  /** The browser build simulates a phone with a fingerprint sensor. */
  browserBiometrics: boolean;
  /** The phone that the browser build simulates. */
  browserPhone: 'android' | 'iPhone' | 'iPhoneAndWatch';
  /** The demo customer, whose products are built into the app. */
  demoCustomerIdentifier: string;
  /** Customer service, for calls from a landline. Screens show the number exactly as written here. */
  customerServiceNumber: string;
  /** Customer service, for calls from a mobile phone. */
  customerServiceRivedoNumber: string;
  supportEmail: string;
  supportPhoneNumber: string;
  /** Numbers for SMS: to ask for a card's available credit, and to change or skip an instalment. */
  availabilitySmsNumber: string;
  instalmentSmsNumber: string;
  /** The bank's identifier in requests to the loan simulator. */
  simulatorVendorCode: string;
  /** The style sheet for the web page where the customer applies for a simulated loan. */
  simulatorStyleSheetPath: `/${string}`;
  /** The bank's web site as screens show it, without "https://". */
  publicWebSite: string;
  claims: ClaimContacts;
}

interface ClaimContacts {
  number: string;
  numberFromAbroad: string;
  /** Numbers for claims about insured cards, which another company handles. */
  cardsNumber: string;
  cardsNumberFromAbroad: string;
  hours: string;
  /** The postal address for documents about a claim. */
  address: string;
  email: string;
  fax: string;
}

declare global {
  // The server writes this variable into index.html.
  var __SETTINGS__: Partial<Settings> | undefined;
}

function fromBuild(): Partial<Settings> {
  // Expo replaces exactly these expressions when it builds the app, so the names can't be computed.
  const values: Partial<Settings> = {
    ENV: process.env.EXPO_PUBLIC_ENV,
    APP: process.env.EXPO_PUBLIC_APP === 'TRIVEX' ? 'TRIVEX' : undefined,
    baseURL: process.env.EXPO_PUBLIC_BASE_URL,
  };
  return Object.fromEntries(Object.entries(values).filter(([, value]) => value));
}

function pageAddress(): string | undefined {
  return typeof document === 'undefined' ? undefined : globalThis.location?.origin;
}

function readSettings(): Settings {
  const configured = { ...fromBuild(), ...globalThis.__SETTINGS__ };
  const baseURL = configured.baseURL ?? pageAddress() ?? 'http://localhost:8081';
  // Each edition has its own folder of content documents. "/zynera" is the last part of the path in both editions.
  const content = `${baseURL}/content${configured.APP === 'TRIVEX' ? '/trivex' : ''}/zynera`;
  // These addresses, codes and contacts belong to the sandbox's invented bank. Replace them before a release.
  return {
    ENV: 'SVI',
    APP: 'ZYNERA',
    baseURL,
    baseApiURL: `${baseURL}/clienti/pmc/appjson`,
    baseBancaDigitaleURL: `${baseURL}/bancadigitale`,
    baseCmsURL: content,
    baseCmsURLBancaDigitale: content,
    baseCmsURLAssistenza: `${baseURL}/content/assistenza`,
    trackingRequestInProgress: `${baseURL}/richieste`,
    publicDocumentsURL: baseURL,
    sustainabilityPartnerURL: `${baseURL}/aworld`,
    sandboxURL: configured.ENV === 'PRD' ? '' : `${baseURL}/sandbox`,
    OWN_ABI_CODE: '36054',
    requestTimeout: 40_000,
    trustedHosts: [],
    appStoreURL: `${baseURL}/store/ios`,
    playStoreURL: `${baseURL}/store/android`,
    walletTestUsers: [],
    browserBiometrics: true,
    browserPhone: 'android',
    demoCustomerIdentifier: '99000000000001',
    customerServiceNumber: '800 000 250',
    customerServiceRivedoNumber: '02 0000 0250',
    supportEmail: 'assistenza.app@zynera.example',
    supportPhoneNumber: '02 0000 0260',
    availabilitySmsNumber: '800 000 290',
    instalmentSmsNumber: '339 000 0291',
    simulatorVendorCode: '1000000',
    simulatorStyleSheetPath: '/clienti/webapp/app/formstyle.css',
    publicWebSite: 'www.zynera.example',
    claims: {
      number: '800 000 270',
      numberFromAbroad: '+39 02 0000 0270',
      cardsNumber: '800 000 280',
      cardsNumberFromAbroad: '+39 02 0000 0280',
      hours: 'dal lunedì al venerdì, dalle 8.30 alle 18',
      address: 'Mavrel assurance risk, Ufficio Sinistri, Casella postale 100, 20121 Milano',
      email: 'sinistri@mavrel.example',
      fax: '02 0000 0271',
    },
    ...configured,
  };
}

export const settings: Settings = readSettings();

export const isZyneraApp = () => settings.APP === 'ZYNERA';
export const isTrivexApp = () => settings.APP === 'TRIVEX';
export const editionName = () => (isTrivexApp() ? 'Trivex' : 'Zynera');

export const version = '6.0.0';
export const trivexVersion = '1.0.4';
export const editionVersion = isTrivexApp() ? trivexVersion : version;
