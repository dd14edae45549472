/** A purpose of the loan. */
export interface SimulatorePPMaterial {
  id: number;
  description?: string | null;
  category?: string | null;
  /** Months, as a text. */
  defaultDuration?: string | number | null;
  bondList?: SimulatorePPBond[] | null;
}

/** A constraint or a property of a purpose, by its `BondType`. */
export interface SimulatorePPBond {
  bondType?: number | null;
  minValue?: number | string | null;
  maxValue?: number | string | null;
  estremiCompresi?: number | null;
}

/** Amounts are cents, rates hundredths of a percentage point. */
export interface SimulatorePPPlan {
  /** Months. */
  durata: number;
  /** The monthly instalment, insurance included. */
  rata: number;
  assRata?: number | null;
  tan?: number | null;
  taeg?: number | null;
  taegMax?: number | null;
  finanziato?: number | null;
  importoDovutoDalCliente?: number | null;
  totaleDaRimborsare?: number | null;
  assicurazioni?: { code?: string | null }[] | null;
}

export const BondType = {
  DURATION: 4,
  AMOUNT: 5,
  INSTALMENT: 6,
  SUGGESTED_AMOUNTS: 8,
  GREEN: 9,
  ORDER: 13,
} as const;

/** Which ends of the interval are included. */
export const EstremiCompresi = { NO: 0, SINISTRO: 1, DESTRO: 2, SI: 3 } as const;
