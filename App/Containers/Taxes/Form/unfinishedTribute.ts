/** The message for a row that has an amount, but isn't complete. */
export const unfinishedTribute = (index: number): string => `Completa il tributo ${index + 1} o cancellane l’importo`;
