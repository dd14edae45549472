import type { AmountLimits } from '../../../Utils/amountInput';

const MOST = '995,00';

/** What a shop takes at once. */
export const limits: AmountLimits = {
  required: true,
  minValue: 1,
  minMessage: ' ',
  maxValue: 99_500,
  maxMessage: `Puoi versare fino a ${MOST} €`,
};

export const limitHint = `Il versamento massimo consentito è di ${MOST} €`;
