import { callChannelPlainService } from '../../../Services/Http';
import { refreshProducts } from '../../../Services/operations';
import type { Operation } from '../../../Services/operations';
import { renewReads } from '../../../Services/reads';

/** The cache key of the customer's list of insurances. The modular policy isn't in that list. */
export const insurancesKey = ['insurances'] as const;

/** Sends the withdrawal to the insurer. The bank finds the insurance by the number of the insured loan or card. */
export const withdrawal: Operation<{ procedureCode: string }> = {
  kind: 'insuranceWithdrawal',
  confirmedBy: 'tap',
  execute: ({ input }) => callChannelPlainService('POST', 'RequestRecessAdNutum', { body: input }),
  show: null,
  refresh: () => Promise.all([refreshProducts(), renewReads(insurancesKey)]),
};
