/** A purpose of the loan, such as buying a used car. */
export interface SimulatorePPMaterial {
  id: number;
  description?: string | null;
  category?: string | null;
  /** The duration that is chosen in advance, in months. */
  defaultDuration?: string | number | null;
  bondList?: SimulatorePPBond[] | null;
}

/** A constraint or a property of a loan's purpose. Its `bondType` says which. */
export interface SimulatorePPBond {
  bondType?: number | null;
  minValue?: number | string | null;
  maxValue?: number | string | null;
  estremiCompresi?: number | null;
}

/** A way to repay the loan. Amounts are in cents, rates in hundredths of a percentage point. */
export interface SimulatorePPPlan {
  /** The loan's duration in months. */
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

/** Which limits of an allowed range are themselves allowed: none, the lower, the upper or both. */
export const EstremiCompresi = { NO: 0, SINISTRO: 1, DESTRO: 2, SI: 3 } as const;
