/**
 * Where the money for the repayment comes from: the customer's choices, and the value that the bank expects for each.
 */
export const sources = {
  'Finanziamento presso altro ente': 'FNZ_ALTRO_ENTE',
  'Fondi propri': 'FONDI_PROPRI',
  Eredità: 'EREDITA',
  /** The bank expects the customer's own words after this prefix. */
  Altro: 'altro: ',
};

export type Source = keyof typeof sources;

export interface Funds {
  source: Source | null;
  /** The customer's explanation, if the source is "Altro". */
  reason: string;
}

export const fundsSource = ({ source, reason }: Funds): string =>
  source === 'Altro' ? sources.Altro + reason.trim() : source ? sources[source] : '';

export function findReasonProblem(reason: string): string | undefined {
  if (!reason) return 'Inserisci un valore';
  if (reason.length > 50) return 'Puoi inserire massimo 50 caratteri';
  return /^[a-zA-Z0-9 ]+$/.test(reason) ? undefined : 'Puoi inserire soltanto lettere e numeri';
}

export const areFundsKnown = ({ source, reason }: Funds): boolean =>
  source === 'Altro' ? !!reason.trim() && !findReasonProblem(reason) : source !== null;
