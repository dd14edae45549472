import type { CardUse } from '../../Models/loans';
import type { Loan, RevolvingAccount } from '../../Models/products';
import { getIsServiceEnabled } from '../../Services/productServices';
import { useRead, useReads } from '../../Services/reads';
import type { Read } from '../../Services/reads';
import { store, useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { getCreditCardStateSync } from '../../Utils/cardState';
import type { RequestInProgress } from '../../Utils/productLookup';
import { isCessioneDelQuintoSaldato } from '../../Utils/productState';
import { arrange, noProduct, requestEntries } from './genericProducts';
import type { GenericProduct, LoanCardType } from './genericProducts';
import { getCrState, getLoanState, getVQStateSync, isLoanInUse } from './loanStates';
import { isPersonalLoanOffered } from './offers';
import { composizioneRata, flexibleOption, listaMovimenti, statoPratica } from './questions';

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
function arrangeLoans(held: Held): AnyLoan[] {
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

/** The customer's loans and credit lines as the bank has listed them. */
export function useLoanProducts(): AnyLoan[] {
  const personalLoans = useSelector(userSelectors.getStandardLoanLightVisibleFromUI);
  const salaryLoans = useSelector(userSelectors.getCqsLightVisibleFromUI);
  const privativeLines = useSelector(userSelectors.getLineeDiCreditoPrivativeVisibleFromUI);
  const creditLines = useSelector(userSelectors.getLineeDiCreditoVisibleFromUI);
  const revolvingCredits = useSelector(userSelectors.getCrVisibleFromUI);
  const trivexLines = useSelector(userSelectors.getTrivexVisibleFromUI);
  const requests = useSelector(userSelectors.getLoanOverviewRequestsInProgress);
  const leads = useSelector(userSelectors.getLeads);
  const canAsk = useSelector(() => getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI'));
  return arrangeLoans({
    personalLoans,
    salaryLoans,
    privativeLines,
    creditLines,
    revolvingCredits,
    trivexLines,
    requests,
    offered: canAsk && isPersonalLoanOffered(leads),
  });
}

/** The customer for show has a Trivex line that the bank doesn't know. */
const demo = async ({ type }: LoanProduct) =>
  type === 'VQ' && store.getState().user.utenteTarvo ? import('./demoTrivex') : undefined;

/** `option` is that to change or skip instalments, `rate` a Trivex line's next instalment. */
export type LoanFact = 'statoPratica' | 'option' | 'rate';

/** All there is to say of these stands in the record. */
const isTold = ({ type, product }: LoanProduct) =>
  type === 'CR' || (type === 'CQS' && isCessioneDelQuintoSaldato(product));

interface LoanFacts {
  /** What is to be known of a loan; of the others there is what is known already. */
  wants: (loan: LoanProduct) => LoanFact[];
  onFail: (failure: unknown, fact: LoanFact) => void;
}

/** The same loans, with what the bank says about each beyond its list. */
export function useLoanFacts(loans: LoanProduct[], { wants, onFail }: LoanFacts): LoanProduct[] {
  const about = (loan: LoanProduct, fact: LoanFact) => ({
    waits: !wants(loan).includes(fact),
    onFail: (failure: unknown) => onFail(failure, fact),
  });
  const states = useReads(
    loans.map((loan) => {
      const { key, ask } = statoPratica(loan.product.dossierNumber);
      const options = about(loan, 'statoPratica');
      return {
        key,
        ask: async () => (await demo(loan))?.statoPratica ?? ask(),
        ...options,
        waits: options.waits || isTold(loan),
      };
    }),
  );
  const flexible = useReads(
    loans.map((loan) => ({ ...flexibleOption(loan.product.dossierNumber), ...about(loan, 'option') })),
  );
  const rates = useReads(
    loans.map((loan) => {
      const { key, ask } = composizioneRata(loan.product.dossierNumber);
      return { key, ask: async () => (await demo(loan))?.rate ?? ask(), ...about(loan, 'rate') };
    }),
  );
  return loans.map((loan, index) => {
    const state = states[index];
    return {
      ...loan,
      // A card doesn't wait for what failed.
      statoPratica: state?.failure ? (state.data ?? null) : state?.data,
      option: flexible[index]?.data,
      rate: rates[index]?.data,
    };
  });
}

export type LineProduct = GenericProduct<'LC' | 'CR' | 'LCP' | 'VQ'>;

/** The latest uses of a credit card or a credit line. Without one nothing is asked. */
export function useLatestUses(
  product: GenericProduct<'CA'> | LineProduct | undefined,
  onFail: (failure: unknown) => void,
): Read<CardUse[]> {
  const { key, ask } = listaMovimenti(product?.product.dossierNumber ?? '');
  const built = async () => (product?.type === 'VQ' ? (await demo(product))?.listaMovimenti : undefined);
  const read = useRead(key, async () => (await built()) ?? ask(), { waits: !product, onFail });
  return { ...read, data: read.data && (read.data.listaUtilizziCarta ?? []) };
}
