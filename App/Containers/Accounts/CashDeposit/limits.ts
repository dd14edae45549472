import type { AmountLimits } from '../../../Utils/amountInput';
import { formatEuros } from '../../../Utils/amounts';

/** In cents. */
const MOST = 995_00;

/** What a shop takes at once. */
export const limits: AmountLimits = {
  required: true,
  minValue: 1,
  maxValue: MOST,
  maxMessage: `Puoi versare fino a ${formatEuros(MOST)}`,
};

export const limitHint = `Il versamento massimo consentito è di ${formatEuros(MOST)}`;
