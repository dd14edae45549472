import { formatEuros } from '../../../Utils/amounts';

/** Nothing, where the bank doesn't say how much. */
export const euros = (cents: number | null | undefined): string => (cents == null ? '' : formatEuros(cents));
