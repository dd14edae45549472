import type { DettaglioPraticaEvasta } from '../../Models/loans';
import { firstOf } from '../../Services/reads';
import { getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { flexibleOption } from '../Products/productReads';

/**
 * A loan's changed and skipped instalments, as a read for `useRead`. Unlike `flexibleOption` it rejects if the bank
 * refuses.
 */
export const flexibleLoan = (dossierNumber: string) => ({
  // Starts with the key of `flexibleOption`, so that reloading that read reloads this one, too.
  key: [...flexibleOption(dossierNumber).key, 'whole'] as const,
  ask: async () => firstOf(await getStatoPraticaEvasta<DettaglioPraticaEvasta>(dossierNumber)),
});
