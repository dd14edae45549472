import type { DettaglioPraticaEvasta } from '../../../Models/loans';
import { callService } from '../../../Services/Http';
import type { Operation } from '../../../Services/operations';
import { firstOf, renewReads } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { composizioneRata, flexibleOption, statoPratica } from '../../Products/questions';

/** What a credit card's holder can pay back each month. Amounts are cents. */
export interface CardInstalments {
  /** Goes back whole. */
  statoPratica?: unknown;
  possibileScegliereRataPersonalizzata?: boolean | null;
  rataAttualeSelezionata?: number | string | null;
  /** The first is the least, the third the most. */
  listaRate?: { value?: number | string | null }[] | null;
  /** Days in words. */
  dataRataBilling?: string | null;
  dataUltimoBilling?: string | null;
}

/** What becomes of a card's debt with another instalment. */
export interface CardClaim {
  /** Months. */
  maxDurata?: number | null;
  maxImporto?: number | null;
  /** Missing where nothing could be worked out. */
  rataCalcolo?: number | string | null;
  pianiCambioRataCP?: { durata?: number | null; finanziato?: number | null }[] | null;
}

export interface FlexibleRules {
  numCambioRataTotali?: number | null;
  minRata?: number | null;
  maxRata?: number | null;
}

/** A loan's new plan; most of it only goes back. */
export interface RepaymentPlan {
  rataAggiuntiva?: number | null;
  assRata?: number | null;
  assRataAggiuntiva?: number | null;
  taeg?: number | null;
  tan?: number | null;
  finanziato?: number | null;
  numeroRata?: number | null;
  rata?: number | null;
  durata?: number | null;
}

export const cardInstalments = (idPratica: string) => ({
  key: ['cardInstalments', idPratica] as const,
  ask: async () => firstOf(await callService<CardInstalments[]>('GetDetailProductRateModify', { idPratica })),
});

export const flexibleRules = (numPratica: string) => ({
  key: ['flexibleRules', numPratica] as const,
  ask: async () => firstOf(await callService<FlexibleRules[]>('GetSoftLoanConfDetails', { numPratica })),
});

export const repaymentPlan = (numPratica: string, nuovaRata: number) => ({
  key: ['repaymentPlan', numPratica, nuovaRata] as const,
  ask: async () => firstOf(await callService<RepaymentPlan[]>('ExecuteRepaymentPlan', { numPratica, nuovaRata })),
});

interface CardChange {
  dossierNumber: string;
  /** As the bank has it, or as it was typed. */
  rate: number | string;
}

interface CardQuestion extends CardChange {
  /** The card has a debt. */
  isOwing: boolean;
  statoPratica: CardInstalments['statoPratica'];
}

const renewCard = ({ dossierNumber }: CardChange) =>
  renewReads(cardInstalments(dossierNumber).key, composizioneRata(dossierNumber).key, statoPratica(dossierNumber).key);

/**
 * Has the bank work out what the new instalment comes to. With an empty list it says that there was nothing to work out, and
 * that it is changed.
 */
export const cardClaim: Operation<CardQuestion, undefined, CardClaim[]> = {
  kind: 'cardClaim',
  // Without a debt there is no preview: the bank changes the instalment at once.
  isRepeatable: ({ isOwing }) => isOwing,
  confirmedBy: 'tap',
  execute: ({ input: { statoPratica: statoPraticaSelezionata, rate } }) =>
    callService('GetClaimRateModify', { statoPraticaSelezionata, rataInserita: Number(rate) }),
  refresh: renewCard,
};

export const cardRateChange: Operation<CardChange> = {
  kind: 'cardRateChange',
  confirmedBy: 'tap',
  execute: ({ input: { dossierNumber, rate } }) => {
    const persona = userSelectors.getBauPersona(store.getState());
    return callService('ModifyRate', {
      codiceCliente: persona?.cliente?.codice,
      rata: rate,
      numeroPratica: dossierNumber,
      persona,
    });
  },
  refresh: renewCard,
};

interface LoanChange {
  dossierNumber: string;
  /** Goes back as it came. */
  option: DettaglioPraticaEvasta['dettaglioOpzione'];
  plan: RepaymentPlan;
}

export const loanRateChange: Operation<LoanChange> = {
  kind: 'loanRateChange',
  confirmedBy: 'tap',
  execute: ({ input: { dossierNumber, option, plan } }) => {
    const { rataAggiuntiva, assRata, assRataAggiuntiva, taeg, tan, finanziato, numeroRata, rata, durata } = plan;
    return callService('ConfirmSoftPlan', {
      numPratica: dossierNumber,
      operazione: 'C',
      dettaglioOp: option,
      rataAggiuntiva,
      assRata,
      assRataAggiuntiva,
      taeg,
      tan,
      finanziato,
      numeroRata,
      rata,
      durata,
    });
  },
  refresh: ({ dossierNumber }) =>
    renewReads(['flexibleLoan', dossierNumber], flexibleOption(dossierNumber).key, statoPratica(dossierNumber).key),
};
