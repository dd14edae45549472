import { callChannelPlainService } from '../../../Services/Http';
import { refreshProducts } from '../../../Services/operations';
import type { Operation } from '../../../Services/operations';
import { renewReads } from '../../../Services/reads';

/** The insurances beside the modular policy, of all loans and cards. */
export const insurancesKey = ['insurances'] as const;

/** Asks the insurer to let the customer go. The bank finds the insurance by the dossier that it belongs to. */
export const withdrawal: Operation<{ procedureCode: string }> = {
  kind: 'insuranceWithdrawal',
  confirmedBy: 'tap',
  execute: ({ input }) => callChannelPlainService('POST', 'RequestRecessAdNutum', { body: input }),
  refresh: () => Promise.all([refreshProducts(), renewReads(insurancesKey)]),
};
