import { formatEuros } from '../../../Utils/amounts';

/** Formats an amount in cents. A missing amount becomes an empty text. */
export const euros = (cents: number | null | undefined): string => (cents == null ? '' : formatEuros(cents));
