import type { AmountLimits } from '../../Utils/amountInput';

/** The limits of one transfer, in cents. */
export const amountLimits: AmountLimits = { minValue: 1, maxValue: 60_000_00 };
