import type { BauResponse } from '../../Models/bank';
import { isBankFailure } from '../../Models/bank';
import type { CardUse, ComposizioneRata, DettaglioPraticaEvasta, StatoPratica } from '../../Models/loans';
import type { Loan, RevolvingAccount } from '../../Models/products';
import { getIsServiceEnabled } from '../../Services/productServices';
import { getComposizioneRata, getStatoPratica, getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { store, useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getCreditCardStateSync } from '../../Utils/cardState';
import type { RequestInProgress } from '../../Utils/productLookup';
import { isCessioneDelQuintoSaldato } from '../../Utils/productState';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { GenericProduct, LoanCardType } from './genericProducts';
import { getCrState, getLoanState, getVQStateSync, isLoanInUse } from './loanStates';
import { isPersonalLoanOffered } from './offers';
import { readUses } from './readUses';
import { useAnswers } from './useAnswers';

interface Held {
  personalLoans: Loan[];
  salaryLoans: Loan[];
  privativeLines: RevolvingAccount[];
  creditLines: RevolvingAccount[];
  revolvingCredits: RevolvingAccount[];
  trivexLines: RevolvingAccount[];
  requests: RequestInProgress[];
  /** Whether a personal loan can be asked for here. */
  offered: boolean;
}

type LoanProduct = GenericProduct<LoanCardType>;
type AnyLoan = GenericProduct<LoanCardType | 'REQUEST_IN_PROGRESS'>;

/** Loans and lines in use, then those asked for, then the rest, and last the place of a loan to ask for. */
export function arrangeLoans(held: Held): AnyLoan[] {
  const entry = <Type extends LoanCardType, Product extends Loan | RevolvingAccount>(type: Type, product: Product) => ({
    type,
    id: `${type} ${product.dossierNumber}`,
    product,
  });
  const loans: LoanProduct[] = [
    ...held.personalLoans.map((loan) => ({ ...entry('PP', loan), state: getLoanState(loan) })),
    ...held.salaryLoans.map((loan) => entry('CQS', loan)),
    ...held.privativeLines.map((line) => ({ ...entry('LCP', line), state: getCreditCardStateSync(line) })),
    ...held.creditLines.map((line) => entry('LC', line)),
    ...held.revolvingCredits.map((line) => ({ ...entry('CR', line), state: getCrState(line) })),
    ...held.trivexLines.map((line) => ({ ...entry('VQ', line), state: getVQStateSync(line) })),
  ];
  const place: LoanProduct[] = held.offered ? [{ ...entry('PP', noProduct), state: 'INACTIVE' }] : [];
  return [...arrange(loans, requestEntries(held.requests), (loan) => (isLoanInUse(loan) ? -1 : 1)), ...place];
}

/** Null when the bank has answered that there is nothing. */
const firstOf = <Record>(answer: BauResponse<Record[]> | undefined) => answer && (answer.objReturn[0] ?? null);

/** The customer for show has a Trivex line that the bank doesn't know. */
const demo = async () => (store.getState().user.utenteTarvo ? import('./demoTrivex') : undefined);

/**
 * The customer's loans and credit lines, in one list. It holds what the bank has listed at once, and more as it is asked
 * for; each screen has its own.
 */
export function useLoanProducts() {
  const personalLoans = useSelector(userSelectors.getStandardLoanLightVisibleFromUI);
  const salaryLoans = useSelector(userSelectors.getCqsLightVisibleFromUI);
  const privativeLines = useSelector(userSelectors.getLineeDiCreditoPrivativeVisibleFromUI);
  const creditLines = useSelector(userSelectors.getLineeDiCreditoVisibleFromUI);
  const revolvingCredits = useSelector(userSelectors.getCrVisibleFromUI);
  const trivexLines = useSelector(userSelectors.getTrivexVisibleFromUI);
  const requests = useSelector(userSelectors.getLoanOverviewRequestsInProgress);
  const leads = useSelector(userSelectors.getLeads);
  const canAsk = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  const details = useAnswers<StatoPratica>();
  const options = useAnswers<DettaglioPraticaEvasta>();
  const rates = useAnswers<ComposizioneRata>();
  const uses = useAnswers<CardUse[]>();

  const genericProducts: AnyLoan[] = arrangeLoans({
    personalLoans,
    salaryLoans,
    privativeLines,
    creditLines,
    revolvingCredits,
    trivexLines,
    requests,
    offered: canAsk && isPersonalLoanOffered(leads),
  }).map((loan) => ({
    ...loan,
    // A card doesn't wait for what failed.
    statoPratica: details.isLost(loan.id) ? null : details.answers[loan.id],
    option: options.answers[loan.id],
    rate: rates.answers[loan.id],
    transactions: uses.answers[loan.id],
  }));

  /** Asks once for what the card shows beyond the record: what is left to pay or to spend, dates, a position in words. */
  async function getLoanDetails({ id, type, product }: LoanProduct): Promise<void> {
    // All there is to say of these stands in the record.
    if (type === 'CR' || (type === 'CQS' && isCessioneDelQuintoSaldato(product))) return;
    await details.ask(id, async () => {
      const built = type === 'VQ' && (await demo());
      return built ? built.statoPratica : firstOf(await getStatoPratica<StatoPratica>(product.dossierNumber));
    });
  }

  /** Asks once whether a personal loan's instalments can be changed or skipped. Doesn't fail: then nobody knows. */
  async function getPrestitoPersonaleOpzioniFlessibili({ id, product }: GenericProduct<'PP'>): Promise<void> {
    await options.ask(id, async () => {
      try {
        return firstOf(await getStatoPraticaEvasta<DettaglioPraticaEvasta>(product.dossierNumber));
      } catch (error) {
        return isBankFailure(error) && error.kind === 'refused' ? null : undefined;
      }
    });
  }

  /** Asks once for a Trivex line's next instalment. */
  async function getTrivexRates({ id, product }: GenericProduct<'VQ'>): Promise<void> {
    await rates.ask(id, async () => {
      const built = await demo();
      return built ? built.rate : firstOf(await getComposizioneRata<ComposizioneRata>(product.dossierNumber));
    });
  }

  /** Asks once for the latest uses of a line; loans have none. */
  async function getLoanTransactions({ id, type, product }: LoanProduct): Promise<void> {
    if (type === 'PP' || type === 'CQS') return;
    await uses.ask(id, async () => {
      const built = type === 'VQ' && (await demo());
      return built ? built.transactions : readUses(product.dossierNumber);
    });
  }

  /** What is left to pay or to spend, the next instalment and the latest uses may have changed: they are asked for anew. */
  function resetState(): void {
    details.renew();
    rates.renew();
    uses.renew();
  }

  return {
    genericProducts,
    getLoanDetails,
    getPrestitoPersonaleOpzioniFlessibili,
    getTrivexRates,
    getLoanTransactions,
    resetState,
  };
}
