import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { callService } from '../../../Services/Http';
import type { Operation } from '../../../Services/operations';
import { firstOf, renewReads } from '../../../Services/reads';
import { flexibleOption, statoPratica } from '../../Products/questions';

interface SkipRules {
  /** How many the contract allows. */
  numSaltiTotali?: number | null;
}

export const skipRules = (numPratica: string) => ({
  key: ['skipRules', numPratica] as const,
  ask: async () => firstOf(await callService<SkipRules[]>('GetSoftLoanConfDetails', { numPratica })),
});

interface SkipInput {
  dossierNumber: string;
  /** Goes back as it came. */
  option: DettaglioPraticaEvasta['dettaglioOpzione'];
}

/** Which instalment is skipped is the bank's choice. */
export const loanRateSkip: Operation<SkipInput> = {
  kind: 'loanRateSkip',
  confirmedBy: 'tap',
  execute: ({ input: { dossierNumber, option } }) =>
    callService('ConfirmSoftPlan', { numPratica: dossierNumber, operazione: 'S', dettaglioOp: option }),
  refresh: ({ dossierNumber }) => renewReads(flexibleOption(dossierNumber).key, statoPratica(dossierNumber).key),
};
