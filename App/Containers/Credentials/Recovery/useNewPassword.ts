import { useEffect, useRef, useState } from 'react';
import { isBankFailure } from '../../../Models/bank';
import type { Banner } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { canNavigateBack, navigateBack } from '../../../Services/navigation';
import type { Failed } from '../../../Services/operations/outcome';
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

function explainChange(outcome: Failed): Banner {
  if (outcome.kind === 'unknown') {
    return {
      type: 'warning',
      mainMessage: 'Non sappiamo se la password è cambiata',
      subMessage: 'Prima di riprovare, prova a entrare con quella nuova',
    };
  }
  if (isSamePassword(outcome)) {
    return {
      mainMessage: 'Non è possibile procedere perché la nuova password inserita non può essere uguale alla precedente.',
      // The customer is on the step that asks for the SMS code; the password was typed on the step before.
      subMessage: 'Torna indietro e scegline un’altra',
    };
  }
  return { mainMessage: getErrorMessage(outcome.failure), subMessage: 'Per ricevere un altro codice torna indietro' };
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

export function useNewPassword(token: string) {
  const [step, setStep] = useState<Step>({ ask: 'password' });
  const [password, setPassword] = useState('');
  const codesSent = useRef(0);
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
      if (codesSent.current > 1) {
        showMessage('success', 'Ti abbiamo inviato un nuovo codice');
      }
      setStep({ ask: 'code', reset: outcome.content?.usercredential ?? {} });
    },
    submitCode: async (reset: PendingReset, code: string) => {
      const outcome = await ask(() => confirmNewPassword(reset, password, code), refusals.code);
      if (outcome?.kind === 'done') setStep({ ask: 'nothing' });
    },
    goBack: () => {
      if (isBusy()) return;
      if (step.ask === 'code') setStep({ ask: 'password' });
      else if (canNavigateBack()) navigateBack();
      else goToLogin();
    },
  };
}
