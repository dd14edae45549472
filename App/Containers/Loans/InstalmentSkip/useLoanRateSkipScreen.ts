import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { navigate, navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { trackPushEvent } from '../../../Services/pushEvents';
import { useRead } from '../../../Services/reads';
import { trackState } from '../../../Services/tracking';
import { getErrorDescription } from '../../../Utils/errorMessagesByCode';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { flexibleLoan } from '../flexibleLoan';
import { loanRateSkip, skipRules } from './LoanRateSkipService';
import { skipObstacle } from './skipObstacle';
import { texts } from './texts';

const PAGE = 'homebanking.prodotti.prestitoPersonale.opzioniFlessibili.saltaRata';
const at = { page: PAGE, step_number: 1, step_name: texts.title.builtIn } as const;

export function useLoanRateSkipScreen(numeroPratica: string) {
  const t = useTexts('LoanRateSkipComponent', texts);
  const [isDone, setIsDone] = useState(false);
  useEffect(() => trackState(PAGE), []);
  const onFail = (failure: unknown) => reportFailure(failure, { at, banner: ErrorMessages.errorMessage });

  const { key, ask } = flexibleLoan(numeroPratica);
  const loan = useRead(key, ask, { onFail });
  const question = skipRules(numeroPratica);
  const rules = useRead(question.key, question.ask, { onFail });
  const obstacle = loan.data ? skipObstacle(rules.data?.numSaltiTotali, loan.data) : undefined;

  const giveUp = () => navigate('LoanFlexibleOptions', { numeroPratica });
  const { perform } = useOperation(loanRateSkip, {
    messageFor: ({ kind, failure }) => {
      if (kind !== 'refused') return undefined;
      const bankMessage = getErrorDescription(failure);
      return bankMessage === 'Utente non abilitato al salto rata' ? texts.notAllowed : bankMessage;
    },
    onDone: () => {
      trackState(PAGE, {
        step: 'fine',
        step_name: texts.done.tracked,
        withAction: true,
        actionOptions: {
          dossierNumber: numeroPratica,
          overrideConfig: {
            product_name: 'prestito personale',
            service_name: 'salta rata',
            step_name: texts.title.builtIn,
            step_number: 1,
          },
        },
      });
      trackPushEvent('salto-rata-pp');
      setIsDone(true);
    },
    onProblem: ({ kind, failure }) => {
      reportFailure(failure, { at });
      // The options page shows whether the bank has skipped the instalment.
      if (kind === 'unknown') giveUp();
    },
  });

  return {
    t,
    isDone,
    loan,
    rules,
    obstacle,
    canSkip: !!loan.data && !obstacle,
    skip: async () => {
      if (!loan.data) throw new StepNotDone();
      trackState(PAGE, {
        step: 'inizio',
        step_name: texts.title.builtIn,
        overrideConfig: { product_name: 'prestito-personale' },
        withAction: true,
      });
      await perform({ dossierNumber: numeroPratica, option: loan.data.dettaglioOpzione });
    },
    back: () => navigateBack(),
    giveUp,
    leave: () => navigateBackOnSpecificScreen('LoanServicesSettings', { numeroPratica }),
    trackingPath: PAGE,
  } as const;
}
