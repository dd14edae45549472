import type { MovementRow } from './movements';

/** The servlets' dates hold more; this is what counts. Milliseconds. */
export interface ServletDate {
  time?: number | null;
}

/** A loan or a credit line as the servlets know it. Amounts are cents. */
export interface StatoPratica {
  numeroPratica?: string | null;
  tipoPag?: string | null;
  iban?: string | null;
  /** The shop where it was signed. */
  insegna?: string | null;
  /** What is left to pay; with a rate of zero `iup` has to come off. */
  deze?: number | null;
  iup?: number | null;
  /** The day of the month on which instalments fall due, the next such day and the last. */
  scadenza?: number | null;
  dataScadenza?: ServletDate | null;
  dataUltScadenza?: ServletDate | null;
  /** Of a loan. */
  statoClassico?: {
    tan?: number | null;
    importoMensile?: number | null;
    importoFinanziato?: number | null;
    descrizionePosizione?: string | null;
    /** Months. */
    durata?: number | null;
    /** The instalment varies, or the last one is large. */
    evoluto?: boolean | null;
    maxirata?: boolean | null;
  } | null;
  /** Of a line; "00" is one that isn't blocked. */
  statoCarta?: {
    codiceBlocco?: string | null;
    importoDisponibilita?: number | null;
    importoCra2?: number | null;
  } | null;
}

/** A use of a card or a credit line. */
export interface CardUse extends MovementRow {
  numeroPratica?: string | null;
  /** From then on it is paid back. */
  dataFin?: ServletDate | null;
  /** The customer may still choose how to pay it back. */
  abilitazioneTipoRimborso?: boolean | null;
  /** 0 and 9: all at once. */
  tipoRimborso?: number | string | null;
  /** How many instalments. */
  durata?: number | null;
  importoMensPromo?: number | null;
  data1Scadenza?: string | null;
  /** Hundredths of a percentage point. */
  tan?: number | null;
  taeg?: number | null;
  totaleDaRimborsare?: number | null;
  importoCommissione?: number | null;
  /** How it was to be paid back before the customer changed it, and when they did. */
  tipoRimborsoOriginarioDescrizione?: string | null;
  dataCambioTipoRimborso?: ServletDate | null;
  /** The currency of the purchase, and the amount in it. */
  valuta?: string | null;
  importoFinValuta?: number | null;
}

/** What the next instalment is made of. */
export interface ComposizioneRata {
  scadenzaRiferimento?: ServletDate | null;
  composizioneRata?: {
    totale?: number | null;
    revolving?: number | null;
    promo?: number | null;
    ocf?: number | null;
    disclaimer?: boolean | null;
    listaRevolving?: CardUse[] | null;
    listaPromo?: CardUse[] | null;
    listaOcf?: CardUse[] | null;
  } | null;
}

/** A request to skip an instalment, "S", or to change it. */
export interface ExercisedOption {
  tipoOpzione?: string | null;
  dataRichiesta?: ServletDate | null;
  /** Missing until the bank has decided. */
  dataRispostaIBM?: ServletDate | null;
  motivoOpzione?: { codice?: string | null; descrizione?: string | null } | null;
  /** Cents. */
  rata?: number | null;
}

/** A loan whose instalments can be changed or skipped, with what has been done so far. */
export interface DettaglioPraticaEvasta {
  numeroPratica?: string | null;
  abilitatoAnnullamentoSaltoRata?: boolean | null;
  abilitatoAnnullamentoCambioRata?: boolean | null;
  dettaglioOpzione?: {
    numCambiRataFatti?: number | null;
    numSaltiRataFatti?: number | null;
    dataUltimoCambio?: ServletDate | null;
    dataUltimoSalto?: ServletDate | null;
  } | null;
  motivi?: unknown;
  storicoOpzioni?: ExercisedOption[] | null;
  pianoAmmortamento?: { mensilita?: number | null }[] | null;
}

/** A payment into a loan or a credit line. */
export interface MovimentoPratica {
  dataValuta?: ServletDate | null;
  descrizione?: string | null;
  /** Cents. */
  importo?: number | null;
  /** Pays an instalment. */
  pagamentoRata?: boolean | null;
}

/** What a card, a line or a loan was used for, and what was paid back. */
export interface ListaMovimenti {
  listaUtilizziCarta?: CardUse[] | null;
  listaMovimentiPratica?: MovimentoPratica[] | null;
}
