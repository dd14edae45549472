import type { DettaglioPraticaEvasta } from '../../Models/loans';
import { firstOf } from '../../Services/reads';
import { getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { flexibleOption } from '../Products/productReads';

/**
 * The changed and skipped instalments of a loan. `flexibleOption` loads the same data, but returns null if the bank
 * refuses the request; this read fails.
 */
export const flexibleLoan = (dossierNumber: string) => ({
  // Starts with the key of `flexibleOption`, so that `renewReads` with that key reloads this read, too.
  key: [...flexibleOption(dossierNumber).key, 'whole'] as const,
  ask: async () => firstOf(await getStatoPraticaEvasta<DettaglioPraticaEvasta>(dossierNumber)),
});
