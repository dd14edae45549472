/** What a loan can be for. */
export interface SimulatorePPMaterial {
  id: number;
  description?: string | null;
  category?: string | null;
  /** Months, as a text. */
  defaultDuration?: string | number | null;
  bondList?: SimulatorePPBond[] | null;
}

/** A limit that a purpose sets, or a mark that it bears. */
export interface SimulatorePPBond {
  bondType?: number | null;
  minValue?: number | string | null;
  maxValue?: number | string | null;
  estremiCompresi?: number | null;
}

/** A way to pay a loan back. Amounts are cents, rates hundredths of a percentage point. */
export interface SimulatorePPPlan {
  /** Months. */
  durata: number;
  /** Each month, what insures it included. */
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

/** Which ends of a limit belong to it. */
export const EstremiCompresi = { NO: 0, SINISTRO: 1, DESTRO: 2, SI: 3 } as const;
