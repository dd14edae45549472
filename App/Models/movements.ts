export interface AccountTransaction {
  operationNumber?: string | number | null;
  /** The Italian banks' code for the kind of movement. `provenanceCode` distinguishes transfers further. */
  abiCausal?: string | null;
  provenanceCode?: string | null;
  shortDescription?: string | null;
  description?: string | null;
  /** Euros without a sign, such as "1234.56". */
  amount?: number | string | null;
  /** "MINUS" for a debit. Reserved amounts can lack a sign: these are debits, too. */
  sign?: string | null;
  /** The value date, as "20240131" or "2024-01-31". */
  currencyDate?: string | null;
  executionDate?: number | string | null;
  reason?: string | null;
  installmentFlag?: boolean | null;
}

/** A row in any list of movements. Amounts are in cents. The bank sends card movements in this format. */
export interface MovementRow {
  insegna?: string | null;
  /** For cards, the way of repayment, such as "Rateale". For accounts, the kind of movement or the payee. */
  descrizioneUtilizzo?: string | null;
  importoFin?: number | null;
  /** The refunded amount, if the whole card payment was refunded. `importoFin` is then 0. */
  importoAnnulla?: number | null;
  dataTransazione?: { time?: number | null } | null;
}

export interface AccountMovementRow
  extends
    MovementRow,
    Pick<
      AccountTransaction,
      'abiCausal' | 'currencyDate' | 'installmentFlag' | 'operationNumber' | 'provenanceCode' | 'reason'
    > {
  insegna: string;
  descrizione: string;
  importoFin: number;
  dataTransazione: { time: number | null };
  /** The bank has reserved the amount but not booked the movement yet. */
  isNotCounted?: boolean;
}
