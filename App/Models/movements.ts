/** A movement of a current or deposit account, as the bank lists it. */
export interface AccountTransaction {
  operationNumber?: string | number | null;
  /** Tells, with `provenanceCode`, what kind of movement it is. */
  abiCausal?: string | null;
  provenanceCode?: string | null;
  shortDescription?: string | null;
  description?: string | null;
  /** Euros without sign, as "1234.56". */
  amount?: string | null;
  /** "MINUS" for a debit. */
  sign?: string | null;
  /** "20240131", or with hyphens. */
  currencyDate?: string | null;
  executionDate?: number | null;
  reason?: string | null;
  /** The movement may be paid in instalments. */
  installmentFlag?: boolean | null;
}

/** A row of any movement list. Cards bring their movements in this form. Amounts are cents. */
export interface MovementRow {
  insegna?: string | null;
  /** The kind of movement, shown under the title. */
  descrizioneUtilizzo?: string | null;
  importoFin?: number | null;
  /** What was cancelled of a card payment. */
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
  /** The bank has not booked it yet. */
  isNotCounted?: boolean;
}
