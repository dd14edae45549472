import { useEffect, useRef, useState } from 'react';
import { isBankFailure } from '../../../Models/bank';
import type { Banner } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { canNavigateBack, navigateBack } from '../../../Services/navigation';
import type { Failed } from '../../../Services/operations/outcome';
import { judgeProof } from '../../../Services/operations/problem';
import { trackState } from '../../../Services/tracking';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { useQuestions } from '../useQuestions';
import type { Refusal } from '../useQuestions';
import { goToLogin } from './goToLogin';
import { confirmNewPassword, editPassword } from './RecoveryService';
import type { PendingReset } from './RecoveryService';
import { newPasswordTexts } from './texts';

export const PAGE = 'areaPubblica.recovery.passwordWithToken';

type Step = { ask: 'password' } | { ask: 'code'; reset: PendingReset } | { ask: 'nothing' };

const SAME_PASSWORD = '007FA0016';

const isSamePassword = ({ failure }: Failed) =>
  isBankFailure(failure) && JSON.stringify(failure.data ?? '').includes(SAME_PASSWORD);

const unknownOutcome: Banner = {
  type: 'warning',
  mainMessage: 'Non sappiamo se la password è cambiata',
  subMessage: 'Prima di riprovare, prova a entrare con quella nuova',
};

const anotherCode = 'Per ricevere un altro codice torna indietro';

/** Returns an error message for the code's field if the bank has refused the code. */
const codeProblem = ({ failure }: Failed): string | undefined =>
  judgeProof(failure, 'code') && `${getErrorMessage(failure)}\n${anotherCode}`;

function explainChange(outcome: Failed): Banner | undefined {
  if (outcome.kind === 'unknown') return unknownOutcome;
  if (isSamePassword(outcome)) {
    return {
      mainMessage: 'Non è possibile procedere perché la nuova password inserita non può essere uguale alla precedente.',
      // The customer is on the step that asks for the SMS code; the password was typed on the step before.
      subMessage: 'Torna indietro e scegline un’altra',
    };
  }
  return codeProblem(outcome) ? undefined : { mainMessage: getErrorMessage(outcome.failure), subMessage: anotherCode };
}

const refusals: Record<'password' | 'code', Refusal> = {
  password: {
    explain: ({ failure }) => ({
      mainMessage: getErrorMessage(failure),
      subMessage: 'Se il link è scaduto, chiedine uno nuovo da “Recupera i miei dati”',
    }),
    at: { step_number: 2, step_name: 'Recupero password' },
  },
  code: {
    explain: explainChange,
    at: { step_number: 3, step_name: 'Recupero password' },
  },
};

/**
 * After a lost answer, a refusal of the next try doesn't mean that the password is unchanged: the bank also refuses if
 * the first try has worked.
 */
const refusalAfterLostAnswer: Refusal = { ...refusals.code, explain: () => unknownOutcome };

export function useNewPassword(token: string) {
  const [step, setStep] = useState<Step>({ ask: 'password' });
  const [password, setPassword] = useState('');
  const codesSent = useRef(0);
  /** The bank may have changed the password although its answer got lost. */
  const mayBeChanged = useRef(false);
  const { ask, isBusy } = useQuestions('areaPubblica.recovery.password');

  useEffect(() => trackState(PAGE, { step: 'inizio', step_name: newPasswordTexts.title.builtIn }), []);

  return {
    step,
    password,
    submitPassword: async (typed: string) => {
      setPassword(typed);
      const outcome = await ask(() => editPassword(token), refusals.password);
      if (outcome?.kind !== 'done') return;
      trackState(PAGE, { step: 'fine', step_name: 'Lin di recupero inviato!' });
      codesSent.current += 1;
      // A new code starts a new attempt.
      mayBeChanged.current = false;
      if (codesSent.current > 1) {
        showMessage('success', 'Ti abbiamo inviato un nuovo codice');
      }
      setStep({ ask: 'code', reset: outcome.content?.usercredential ?? {} });
    },
    /** Returns an error message if the bank has refused the code. */
    submitCode: async (reset: PendingReset, code: string) => {
      const refusal = mayBeChanged.current ? refusalAfterLostAnswer : refusals.code;
      const outcome = await ask(() => confirmNewPassword(reset, password, code), refusal);
      if (outcome?.kind === 'done') setStep({ ask: 'nothing' });
      if (outcome?.kind === 'unknown') mayBeChanged.current = true;
      return outcome?.kind === 'refused' && !mayBeChanged.current ? codeProblem(outcome) : undefined;
    },
    goBack: () => {
      if (isBusy()) return;
      if (step.ask === 'code') setStep({ ask: 'password' });
      else if (canNavigateBack()) navigateBack();
      else goToLogin();
    },
  };
}
