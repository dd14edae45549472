import type { AmountLimits } from '../../Utils/amountInput';

/** What one transfer can move, in cents. */
export const amountLimits: AmountLimits = { minValue: 1, maxValue: 60_000_00 };
