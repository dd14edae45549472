import type { MovementRow } from './movements';

/** A date from the servlet services, in milliseconds. The services send more fields, which the app doesn't need. */
export interface ServletDate {
  time?: number | null;
}

/** The state of a loan or credit line, from the servlet services. Amounts are in cents. */
export interface StatoPratica {
  numeroPratica?: string | null;
  tipoPag?: string | null;
  iban?: string | null;
  /** The shop where the customer signed the contract. */
  insegna?: string | null;
  /** `deze` is the remaining debt. For a loan without interest, subtract `iup`, the instalments paid in advance. */
  deze?: number | null;
  iup?: number | null;
  /** Due dates of the instalments: the day of the month, the next due date and the last one. */
  scadenza?: number | null;
  dataScadenza?: ServletDate | null;
  dataUltScadenza?: ServletDate | null;
  /** Data that only loans have. */
  statoClassico?: {
    tan?: number | null;
    importoMensile?: number | null;
    importoFinanziato?: number | null;
    descrizionePosizione?: string | null;
    /** The loan's duration in months. */
    durata?: number | null;
    /** `evoluto`: the instalment varies. `maxirata`: the last instalment is much larger than the others. */
    evoluto?: boolean | null;
    maxirata?: boolean | null;
  } | null;
  /** Data that only credit lines have. A `codiceBlocco` of "00" means that the line isn't blocked. */
  statoCarta?: {
    codiceBlocco?: string | null;
    importoDisponibilita?: number | null;
    importoCra2?: number | null;
  } | null;
}

export interface CardUse extends MovementRow {
  numeroPratica?: string | null;
  /** The date that the page of the next instalment shows for the purchase. */
  dataFin?: ServletDate | null;
  /** The customer can still choose between repaying at once and in instalments. */
  abilitazioneTipoRimborso?: boolean | null;
  /** Repayment type: 0 and 9 mean a single payment, all others instalments. */
  tipoRimborso?: number | string | null;
  /** The number of instalments in which the customer repays the amount. */
  durata?: number | null;
  importoMensPromo?: number | null;
  data1Scadenza?: string | null;
  /** `tan` and `taeg` are interest rates in hundredths of a percentage point: 1234 is 12.34 %. */
  tan?: number | null;
  taeg?: number | null;
  totaleDaRimborsare?: number | null;
  importoCommissione?: number | null;
  /** The repayment type before the customer changed it, and the date of that change. */
  tipoRimborsoOriginarioDescrizione?: string | null;
  dataCambioTipoRimborso?: ServletDate | null;
  /** The currency of the purchase, and the amount in that currency. */
  valuta?: string | null;
  importoFinValuta?: number | null;
}

/** The parts that make up the customer's next instalment. */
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

/** The customer's request to skip an instalment (`tipoOpzione` "S") or to change the instalment's amount. */
export interface ExercisedOption {
  tipoOpzione?: string | null;
  dataRichiesta?: ServletDate | null;
  /** The date of the bank's decision; missing while the request is pending. */
  dataRispostaIBM?: ServletDate | null;
  motivoOpzione?: { codice?: string | null; descrizione?: string | null } | null;
  /** The amount of the instalment in cents: after a change, the new amount. */
  rata?: number | null;
}

/** A loan whose instalments can be changed or skipped, with the changes and skips so far. */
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

export interface MovimentoPratica {
  dataValuta?: ServletDate | null;
  descrizione?: string | null;
  /** The payment in cents. */
  importo?: number | null;
  /** The payment is a regular instalment. */
  pagamentoRata?: boolean | null;
}

export interface ListaMovimenti {
  listaUtilizziCarta?: CardUse[] | null;
  listaMovimentiPratica?: MovimentoPratica[] | null;
}
