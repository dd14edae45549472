import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { isBankFailure } from '../../../Models/bank';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { useRead } from '../../../Services/reads';
import { trackAction, trackState, useTrackingSelectedDossierNumber } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isZyneraAccount } from '../../../Utils/validation';
import { useOwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { useCurrentPolicy, usePolicy } from '../usePolicy';
import type { CurrentPolicy } from '../usePolicy';
import { accountChange, findIban, readIban } from './BankAccountModifyService';
import { texts } from './texts';

const page: PageName = 'homebanking.prodotti.polizzeLibere.gestisciCcCollegato';

const { problems } = texts;

const accountStep = { page, step_number: 1, step_name: texts.account.title.builtIn };
/** This misspelling of "Riepilogo" is the step's name in analytics. */
const recapName = 'Ripeilogo';

const codeOf = (failure: unknown) => (isBankFailure(failure) ? failure.code : undefined);

const refusals: Record<string, string | undefined> = { G001: problems.wrongIban, CHNVE001: problems.update };

function unprepared({ failure, code, description }: Problem): string {
  // When a request times out inside the bank, the error has neither a code nor a description.
  const isBankTimeout = isBankFailure(failure) && failure.errors.length > 0 && !code && !description;
  if (code === 'GR0001' || isBankTimeout) return problems.timeout;
  return code === '555030' ? problems.outOfService : description || problems.generic;
}

/** Before a change of the account that pays the premium, the bank requires two requests about the current account. */
function useRequiredRequests(current: CurrentPolicy | null | undefined): void {
  const { dossierNumber, referenceIban } = current?.policy ?? {};
  const options = { waits: !current };
  useRead(['ondevaPayingIban', dossierNumber], () => readIban(referenceIban ?? ''), {
    ...options,
    onFail: (failure) => reportFailure(failure, { log: 'readIban error', at: accountStep }),
  });
  useRead(['ondevaKnownIbans', dossierNumber], async () => current && findIban(current), {
    ...options,
    onFail: (failure) => reportFailure(failure, { log: 'findIban error', at: accountStep, banner: problems.generic }),
  });
}

export function useBankAccountModifyScreen(dossierNumber?: string) {
  const t = useTexts('BankAccountModify', texts);
  const { policy } = usePolicy(dossierNumber);
  const current = useCurrentPolicy(dossierNumber);
  const signs = useSelector(userSelectors.getIsBancario);
  const accounts = useSelector(userSelectors.getBankAccountLight);
  const payingIban = policy?.referenceIban;
  const choice = useOwnOrOtherAccount(
    accounts.flatMap(({ iban }) => (iban && isZyneraAccount(iban) && iban !== payingIban ? iban : [])),
  );
  const [problem, setProblem] = useState<string>();
  const [end, setEnd] = useState<'done' | 'unknown'>();

  useRequiredRequests(current.data);
  useTrackingSelectedDossierNumber(dossierNumber);
  useEffect(() => {
    const actionOptions = { dossierNumber };
    trackState(page, { step: 'inizio', step_name: texts.account.title.builtIn, withAction: true, actionOptions });
  }, [dossierNumber]);

  function finish(outcome: 'done' | 'unknown'): void {
    setEnd(outcome);
    const { done, unknown } = texts.confirmation;
    trackState(page, { step: 'fine', step_name: outcome === 'done' ? done.builtIn : unknown });
    const overrideConfig = {
      product_name: 'polizza_libera',
      service_name: 'gestisci_cc_collegato',
      step_name: 'riepilogo',
      step_number: 2,
      process_esit: outcome === 'done' ? 'ok' : 'ko',
    };
    trackAction(page, { dossierNumber: policy?.dossierNumber, overrideConfig }, 'fine_richieste_ac');
  }

  const { perform } = useOperation(accountChange, {
    messageFor: (operationProblem) => {
      switch (operationProblem.kind) {
        case 'unprepared':
          return unprepared(operationProblem);
        case 'wrongProof':
          return signs ? problems.wrongPassword : problems.wrongCode;
        case 'refused':
          return operationProblem.description || problems.generic;
        case 'unknown':
          return null;
        default:
          return undefined;
      }
    },
    onDone: () => finish('done'),
    onProblem: ({ kind, failure, message }) => {
      reportFailure(failure, {
        log: kind === 'unprepared' ? 'prepareOTP error' : 'updateIban error',
        at: kind === 'wrongProof' ? undefined : { page, step_number: 2, step_name: recapName },
        message,
      });
      if (kind === 'unknown') finish('unknown');
    },
  });

  return {
    t,
    payingIban,
    current,
    choice: {
      ...choice,
      type: (iban: string) => {
        setProblem(undefined);
        choice.type(iban);
      },
    },
    problem,
    signs,
    end,
    page,

    /** Asks the bank whether the account can pay the premium. */
    async check(): Promise<void> {
      const answer = await withLoader(readIban(choice.iban)).catch((failure: unknown) => {
        const code = codeOf(failure) ?? '';
        const banner = refusals[code] ?? problems.outOfService;
        if (code === 'G001') setProblem(banner);
        reportFailure(failure, { log: 'readIban error', at: accountStep, banner, message: banner });
      });
      // `answer` is undefined if the bank has refused the account, the check has failed or the session has expired.
      if (answer === undefined) throw new StepNotDone();
      trackState(page, { step: 2, step_name: recapName });
    },

    async confirm(): Promise<void> {
      if (!current.data) throw new StepNotDone();
      await perform({ ...current.data, iban: choice.iban });
    },
  };
}
