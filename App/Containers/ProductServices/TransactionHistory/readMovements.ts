import type { AccountTransaction } from '../../../Models/movements';
import type { BankAccount } from '../../../Models/products';
import { formatBDTransactionIntoBAU } from '../../../Utils/movementRows';
import type { Period } from '../../../Utils/periods';
import { texts } from '../../Products/texts';
import type { Movement } from '../MovementItem';
import {
  getListaMovimenti,
  getListaMovimentiBankAccount,
  getListaMovimentiBankAccountToCount,
} from './TransactionHistoryService';
import type { MovimentoPratica } from './TransactionHistoryService';

interface Failure {
  /** Nothing when the session is over. */
  reason?: unknown;
  /** Only what is not booked yet is missing. */
  partial?: boolean;
}

/** What the bank said of a product's movements. */
export interface Answer {
  movements: Movement[];
  /** Of an account, what is not booked yet: it is asked for once, whatever the period. */
  notBooked?: AccountTransaction[];
  /** Of an account, what is booked. Cents. */
  accountBalance?: number;
  failure?: Failure;
}

const toCents = (euros: number | string | null | undefined) =>
  euros == null || euros === '' ? undefined : Math.round(Number(euros) * 100);

const valueOf = <T>(result: PromiseSettledResult<T>) => (result.status === 'fulfilled' ? result.value : undefined);
const reasonOf = (result: PromiseSettledResult<unknown>): unknown =>
  result.status === 'rejected' ? result.reason : undefined;

/** One of the two lists is better than none. */
export async function readAccount(
  account: BankAccount & { deposit: boolean },
  period: Period,
  known?: AccountTransaction[],
): Promise<Answer> {
  const [booked, notBooked] = await Promise.allSettled([
    getListaMovimentiBankAccount(account, period),
    known ?? getListaMovimentiBankAccountToCount(account),
  ]);
  const page = valueOf(booked);
  const pending = valueOf(notBooked);
  return {
    movements: formatBDTransactionIntoBAU(page?.transaction ?? [], pending ?? [], texts.notCounted, ''),
    notBooked: pending,
    accountBalance: toCents(page?.balance?.accountBalance),
    failure: page && pending ? undefined : { reason: reasonOf(booked) ?? reasonOf(notBooked), partial: !!page },
  };
}

const toRow = ({ descrizione, dataValuta, importo }: MovimentoPratica): Movement => ({
  insegna: descrizione,
  dataTransazione: dataValuta,
  importoFin: importo,
});

/** What a card or line was used for, or the instalments that were paid back. */
export async function readCredit(dossierNumber: string, repayment = false): Promise<Answer> {
  try {
    const answer = await getListaMovimenti(dossierNumber);
    if (!answer) return { movements: [], failure: {} };
    const { listaUtilizziCarta, listaMovimentiPratica } = answer;
    if (!repayment) return { movements: listaUtilizziCarta ?? [] };
    return { movements: (listaMovimentiPratica ?? []).filter(({ pagamentoRata }) => pagamentoRata).map(toRow) };
  } catch (reason) {
    return { movements: [], failure: { reason } };
  }
}
