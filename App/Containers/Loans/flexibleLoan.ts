import type { DettaglioPraticaEvasta } from '../../Models/loans';
import { firstOf } from '../../Services/reads';
import { getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { flexibleOption } from '../Products/questions';

/** What has been changed and skipped of a loan. Unlike `flexibleOption` it fails where the bank refuses to say. */
export const flexibleLoan = (dossierNumber: string) => ({
  // Grows old together with that one.
  key: [...flexibleOption(dossierNumber).key, 'whole'] as const,
  ask: async () => firstOf(await getStatoPraticaEvasta<DettaglioPraticaEvasta>(dossierNumber)),
});
