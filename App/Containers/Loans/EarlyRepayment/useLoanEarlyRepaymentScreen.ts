import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { navigate, navigateBack } from '../../../Services/navigation';
import { useRead } from '../../../Services/reads';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { Funds } from './funds';
import { earlyRepayment, earlyRepaymentRequest } from './LoanEarlyRepaymentService';
import { texts } from './texts';
import { canAskAgain } from './waitingTime';

const PAGE = 'homebanking.prodotti.prestitoPersonale.estinzioneAnticipata';
const at = (step_number: number, step_name: string) => ({ page: PAGE, step_number, step_name }) as const;

const noFunds: Funds = { source: null, reason: '' };

export function useLoanEarlyRepaymentScreen(numeroPratica: string) {
  // Analytics report these titles, too: as the customer sees them, not as built into the app.
  const t = useTexts('LoanCloseComponent', texts);
  const loan = useSelector(userSelectors.getStandardLoanSingle(numeroPratica));
  const areProductsKnown = useSelector(userSelectors.areProductsKnown);
  const [page, setPage] = useState<'intro' | 'request' | 'done'>('intro');
  const [funds, setFunds] = useState(noFunds);
  useEffect(() => trackState(PAGE), []);

  const { key, ask } = earlyRepayment(numeroPratica, loan);
  const asked = useRead(key, ask, {
    waits: !loan && !areProductsKnown,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'getEarlyRepayment error',
        at: at(1, 'Estinzione anticipata prestito personale'),
        banner: getErrorMessage(failure),
      }),
  });

  const { perform } = useOperation(earlyRepaymentRequest, {
    messageFor: ({ kind, failure }) => (kind === 'refused' ? getErrorMessage(failure) : undefined),
    onDone: () => {
      trackState(PAGE, {
        step: 'fine',
        step_name: t.done.title,
        overrideConfig: { step_number: 2 },
        withAction: true,
        actionOptions: { dossierNumber: numeroPratica },
      });
      setPage('done');
    },
    onProblem: ({ failure, message }) =>
      reportFailure(failure, { log: 'getConfirmation Early Repayment error', at: at(2, 'Riepilogo'), message }),
  });

  const canAsk = asked.data !== undefined && canAskAgain(asked.data, loan?.dossierPosition);
  return {
    t,
    // If the answer to a request got lost, the reloaded date shows that the bank has the request: leave the form.
    page: page === 'request' && asked.data !== undefined && !canAsk ? 'intro' : page,
    funds,
    chooseFunds: (part: Partial<Funds>) => setFunds((now) => ({ ...now, ...part })),
    asked,
    canAsk,
    begin: () => {
      trackState(PAGE, { step: 'inizio', step_name: t.intro.title, withAction: true });
      setPage('request');
    },
    reachRecap: () => trackState(PAGE, { step: 2, step_name: t.funds.title }),
    confirm: async () => {
      // The loan may be missing after the list of products was reloaded.
      if (!loan) {
        reportFailure(undefined, { banner: getErrorMessage(undefined) });
        throw new StepNotDone();
      }
      await perform({ loan, funds });
    },
    toIntro: () => {
      setFunds(noFunds);
      setPage('intro');
    },
    back: () => navigateBack(),
    leave: () => navigate('Home'),
    trackingPath: PAGE,
  } as const;
}

export type EarlyRepaymentFlow = ReturnType<typeof useLoanEarlyRepaymentScreen>;
