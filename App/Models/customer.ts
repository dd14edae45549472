/** A dossier as the servlet services list it. */
export interface PraticaSmall {
  idPratica: string;
  idPratica_enc?: string;
  prodotto?: string | null;
  tipoPratica?: string | null;
  /** The loan has the option to change its instalment. */
  praticaEvasta?: boolean | null;
  contrattoDisponibile?: boolean | null;
  /** Cents: the instalment, what is late, and all that is due. */
  importoMensilitaReale?: number | null;
  importoSaldoRecupero?: number | null;
  importoTotaleDovuto?: number | null;
  /** `importoSaldoRecupero` is late; it is a debt, below 0. */
  praticaConPagamentiInRitardo?: boolean | null;
  /** Of a loan, in months. */
  durataFinanziamento?: number | null;
  /** Of a loan: what was lent, and when. */
  importoFinanziato?: number | null;
  dataFinanziamento?: { time?: number } | null;
  dataScadenza?: { time?: number } | null;
  datiCarta?: DatiCarta | null;
}

export interface DatiCarta {
  nomeCarta?: string | null;
  numeroConto?: string | null;
  ultimeQuattroCifre?: string | null;
  cvc2?: string | null;
  dataScadenza?: { time?: number; year?: number; month?: number; date?: number } | null;
  /** Uses are paid back in the instalments of a promotion. */
  usoPromo?: boolean | null;
  vediRichiestaContante?: boolean | null;
  bloccoCarta?: boolean | null;
  causaleBloccoCarta?: string | null;
  /** Two more reasons why it doesn't work, and one why that can be changed. */
  cartaScaduta?: boolean | null;
  cartaSbloccabile?: boolean | null;
  referenza?: string | null;
  rotativo?: boolean | null;
  creditoRotativoLC?: boolean | null;
  privativa?: boolean | null;

  /** Granted, in cents: of an employee's line, and of all others. */
  cra1?: number | null;
  cra2?: number | null;
  /** Left of it. */
  disponibile?: number | null;
  /** Hundredths of a percentage point. */
  tan?: number | string | null;
  taeg?: number | string | null;
  speseAnticipoContPercentuale?: number | null;
  speseAtmPercentuale?: number | null;
  /** Cents. */
  speseAnticipoContImporto?: number | null;
  speseAtmImporto?: number | null;
  minimoSpeseAtm?: number | null;
  speseECCarta?: number | null;
  bolloECCarta?: number | null;
  canoneAnnuo?: number | null;
}

interface Indirizzo {
  indirizzo?: { nazione?: string | null } | null;
}

/** The customer as the servlet session describes them. */
export interface BauPersona {
  registrato?: { email?: string | null; pwdIILivPresente?: boolean | null } | null;
  cliente?: {
    codice?: string;
    telefonoAbitazione?: string;
    telefonoCellulare?: string;
    /** Whether the job is one that an insurance covers against its loss. */
    professione?: { perditaImpiego?: boolean | null } | null;
  } | null;
  accordo?: string | null;
  codiceFiscale?: string | null;
  codiceFiscale_enc?: string | null;
  /** `nazionalita`: "I" Italian, "C" of the European Union, "E" of another country. */
  datiAnagrafici?: { nome?: string; cognome?: string; nazionalita?: string | null } | null;
  domicilio?: Indirizzo | null;
  residenza?: Indirizzo | null;
}

/** The two answers of one servlet call: the person, then the dossiers. */
export type UserInfo = [BauPersona?, { listaPratiche?: PraticaSmall[] }?];

export interface Registry {
  name?: string | null;
  surname?: string | null;
  fiscalNumber?: string | null;
  sex?: string | null;
  birthDate?: string | number | null;
  birthCity?: string | null;
  birthCountry?: string | null;
  birthDistrictCode?: string | null;
  nationality?: string | null;
  /** Nations by their three letters. */
  citizenship?: string | null;
  secondCitizenship?: string | null;
  /** In Italian words; what is sent has codes. */
  maritalStatus?: string | null;
  numberOfSons?: number | null;
  /** Holds or has held a high public office, or is close to somebody who does. */
  surePep?: boolean | null;
  usacitizenship?: boolean | null;
}

export interface Contact {
  type?: string | null;
  official?: boolean | null;
  customerArea?: boolean | null;
  /** "OK", or what the bank has found wrong with it. */
  state?: string | null;
  insertDate?: number | null;
  value?: string | null;
}

export interface Address {
  street?: string | null;
  number?: string | null;
  postalCode?: string | null;
  city?: string | null;
  /** "EE" abroad. */
  province?: string | null;
  /** By its three letters. */
  nation?: string | null;
  /** The same, where a domicile has no `nation`. */
  nationality?: string | null;
}

interface IdentityDocument {
  /** The bank's number for the kind of document, from 1. */
  type?: number | null;
  number?: string | null;
  /** The code on the back of a driving licence. */
  rear?: string | null;
  issueDate?: number | null;
  expirationDate?: number | null;
  issuePlace?: string | null;
  issueNationAcronym?: string | null;
}

/** The customer as the channel profile describes them. */
export interface Persona {
  registry?: Registry | null;
  contacts?: Contact[] | null;
  domicile?: Address | null;
  residency?: Address | null;
  identityDocuments?: IdentityDocument[] | null;
  /** The country where they work, besides what they do. */
  profession?: { profession?: { code?: string | null; countryOfActivity?: string | null } | null } | null;
  branchId?: string | null;
  principal?: string | null;
}

/** Whose account it is that the customer acts on for them. */
export interface AccountOwner {
  customerData?: { person?: Pick<Persona, 'registry'> | null } | null;
}

export interface MainRegistry {
  customerIdentifier?: string | null;
  ndg?: string | null;
  ndgKRT?: string | null;
  /** The nation where they pay taxes. */
  fiscalResidency?: string | null;
}

/** A phone that the bank knows as the customer's token. */
export interface TokenOnBank {
  deviceIdentifier?: string | null;
  physicalDeviceIdentifier?: string | null;
  rsaInfo?: { aliasDevice?: string | null; rsaSerialNumber?: string | null } | null;
}

/** A token that lives on this phone. */
export interface TokenOnDevice {
  serialNumber: string;
  nickname: string;
}

/** The texts and pictures of an offer, as the content service has them. */
/** The figures of a loan that is offered, as texts. Their names say where they stand; `data` differs by the layout. */
export type LoanFigures = Partial<Record<string, string | number | null>>;

/** A section of the page that an offered loan has. Texts are HTML. */
export interface LoanOfferSection {
  /** "promo-text" or "promo-accordion". */
  componentName?: string | null;
  title?: string | null;
  text?: string | null;
  table?: Partial<Record<'col1' | 'col2', { icon?: string; title?: string | null; text?: string } | null>>[] | null;
  image?: string | null;
}

export interface LoanOfferPage {
  title?: string | null;
  /** Milliseconds; 0 for an offer without an end. */
  expireDate?: number | null;
  head?: {
    type?: string | null;
    /** What is simulated for whoever has this offer. */
    prf?: string | null;
    title?: string | null;
    text?: string | null;
    nameRightRata?: string | null;
    data?: unknown;
  } | null;
  body?: LoanOfferSection[] | null;
}

export interface LeadDetails {
  homepageArea?: {
    title?: string | null;
    subtitle?: string | null;
    /** HTML. */
    text?: string | null;
    /** Pages of the bank's web site, by their path. */
    imgLink?: string | null;
    linkCTA?: string | null;
    legalTitle?: string | null;
    legalText?: string | null;
    /** A PNG picture in Base64. */
    imgRivedoPath?: string | null;
    /** Offers of loans have theirs here. */
    home?: { icona?: string; color?: string; title?: string; subtitle?: string; legal?: string | null } | null;
    drawer?: { title?: string; text?: string; cta?: string | null } | null;
  } | null;
  detailsArea?: { tracking?: { key?: string; value?: string }[] | null; page?: LoanOfferPage | null } | null;
}

export interface Lead {
  idLead?: string;
  referentialCode?: string;
  subType?: string;
  descr?: string;
  validityStartDate?: number | string;
  validityEndDate?: number | string;
  details?: LeadDetails;
}

/** Services switched off, by agreement. */
export type DisabledServices = Record<string, { disabledServices?: { product: string; services: string[] }[] }>;

/** Somebody an account belongs to, or who acts on it: "CLT" is the customer, "DEL" a delegate, "PRC" an attorney. */
export interface AccountHolder {
  name: string;
  /** The fiscal code. */
  cf: string;
  role: string;
}
