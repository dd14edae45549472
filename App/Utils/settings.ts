/**
 * What a build or the server that hands out the app decides. The browser build reads it from index.html, so that one
 * build serves every edition and address; a phone's build takes it from its EXPO_PUBLIC_ variables.
 */
export interface Settings {
  /** "PRD" in production, "TST" and "SVI" in test. */
  ENV: string;
  APP: 'ZYNERA' | 'TRIVEX';
  /** No address ends with "/". */
  baseURL: string;
  baseApiURL: string;
  baseBancaDigitaleURL: string;
  baseCmsURL: string;
  baseCmsURLBancaDigitale: string;
  baseCmsURLAssistenza: string;
  trackingRequestInProgress: string;
  /** Where the bank keeps the documents that everybody may read. */
  publicDocumentsURL: string;
  /** Where customers sign up for a more sustainable life. */
  sustainabilityPartnerURL: string;
  /** Where the stand-ins for outside SDKs report and ask. Empty in production: there they have nobody to talk to. */
  sandboxURL: string;
  /** The bank's own code inside an Italian IBAN. */
  OWN_ABI_CODE: string;
  /** Milliseconds after which a silent bank counts as no answer. */
  requestTimeout: number;
  /** Hosts, beside the bank's own, whose pages may open inside the app. */
  trustedHosts: string[];
  /** Where the app itself is to be had. */
  appStoreURL: string;
  playStoreURL: string;
  /** User names, in small letters, that keep the phone's wallet while it is switched off. */
  walletTestUsers: string[];
  /** Whether the browser build plays a phone with a fingerprint sensor. */
  browserBiometrics: boolean;
  /** Which phone the browser build plays. */
  browserPhone: 'android' | 'iPhone' | 'iPhoneAndWatch';
  /** The customer for show: their products are built into the app. */
  demoCustomerIdentifier: string;
  /** How customers reach the bank; shown as written here. */
  customerServiceNumber: string;
  /** The same from a mobile phone. */
  customerServiceRivedoNumber: string;
  supportEmail: string;
  supportPhoneNumber: string;
  /** Where customers send an SMS to ask what their card has left, and to change or skip an instalment. */
  availabilitySmsNumber: string;
  instalmentSmsNumber: string;
  /** The bank's number among those whose loans can be simulated. */
  simulatorVendorCode: string;
  /** How the web page looks where a simulated loan is asked for. */
  simulatorStyleSheetPath: `/${string}`;
  /** Without scheme, as a customer types it. */
  publicWebSite: string;
  /** Whom to tell of what an insurance is to pay for. */
  claims: ClaimContacts;
}

interface ClaimContacts {
  number: string;
  numberFromAbroad: string;
  /** The same for insured cards, which another company looks after. */
  cardsNumber: string;
  cardsNumberFromAbroad: string;
  hours: string;
  /** Where the papers go. */
  address: string;
  email: string;
  fax: string;
}

declare global {
  // Written into index.html by the server.
  var __SETTINGS__: Partial<Settings> | undefined;
}

function fromBuild(): Partial<Settings> {
  // Expo replaces exactly these expressions while it bundles: they can't be put together from a name.
  const found: Partial<Settings> = {
    ENV: process.env.EXPO_PUBLIC_ENV,
    APP: process.env.EXPO_PUBLIC_APP === 'TRIVEX' ? 'TRIVEX' : undefined,
    baseURL: process.env.EXPO_PUBLIC_BASE_URL,
  };
  return Object.fromEntries(Object.entries(found).filter(([, value]) => value));
}

function pageAddress(): string | undefined {
  return typeof document === 'undefined' ? undefined : globalThis.location?.origin;
}

function read(): Settings {
  const given = { ...fromBuild(), ...globalThis.__SETTINGS__ };
  const baseURL = given.baseURL ?? pageAddress() ?? 'http://localhost:8081';
  // Each edition has its own texts; the folder of a brand comes last in both.
  const content = `${baseURL}/content${given.APP === 'TRIVEX' ? '/trivex' : ''}/zynera`;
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
    sandboxURL: given.ENV === 'PRD' ? '' : `${baseURL}/sandbox`,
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
    ...given,
  };
}

export const settings: Settings = read();

export const isZyneraApp = () => settings.APP === 'ZYNERA';
export const isTrivexApp = () => settings.APP === 'TRIVEX';
/** The running edition's name, as customers read it. */
export const editionName = () => (isTrivexApp() ? 'Trivex' : 'Zynera');

export const version = '6.0.0';
export const trivexVersion = '1.0.4';
/** The version that the running edition shows and sends. */
export const editionVersion = isTrivexApp() ? trivexVersion : version;
