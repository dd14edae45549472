import type { AmountLimits } from '../../../Utils/amountInput';
import { formatEuros } from '../../../Utils/amounts';

/** The most cash that a shop accepts for one code, in cents. */
const MAX_DEPOSIT = 995_00;

export const limits: AmountLimits = {
  required: true,
  minValue: 1,
  maxValue: MAX_DEPOSIT,
  maxMessage: `Puoi versare fino a ${formatEuros(MAX_DEPOSIT)}`,
};

export const limitHint = `Il versamento massimo consentito è di ${formatEuros(MAX_DEPOSIT)}`;
