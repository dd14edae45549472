import { useState } from 'react';
import { useOperation } from '../../../Components/useOperation';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { trackAction, trackState } from '../../../Services/tracking';
import { messageFor } from './problems';
import type { Provider } from './providers';
import { newConsent } from './ProviderConsentsService';
import { texts } from './texts';

const PAGE = 'homebanking.profilo.autorizzazioneTerzeParti.nuovoConsenso';
const service = { service_name: 'autorizzazioni-terze-parti' };

/** `done` is the message that the customer sees after giving the consent. */
export function useNewConsent(done: string) {
  const [isRunning, setIsRunning] = useState(false);
  const [provider, setProvider] = useState<Provider>();
  const leave = () => {
    setIsRunning(false);
    setProvider(undefined);
  };
  const { perform } = useOperation(newConsent, {
    messageFor,
    onDone: () => {
      leave();
      showMessage('success', done);
      trackState(PAGE, { step: 'fine', step_name: texts.title.builtIn });
      const overrideConfig = {
        product_name: 'profilo',
        service_name: 'autorizzazione-terze-parti',
        step_name: texts.summary.builtIn,
        step_number: 2,
        process_esit: 'ok',
      };
      trackAction(PAGE, { overrideConfig }, 'fine_richieste_ac');
    },
    onProblem: ({ kind, failure, message }) =>
      reportFailure(failure, {
        log: `ThirdPartAuthorization: ${kind === 'unprepared' ? 'prepare' : 'execute'} error`,
        at: { page: PAGE, step_number: 2, step_name: texts.summary.builtIn },
        message,
      }),
  });
  return {
    page: PAGE,
    isRunning,
    provider,
    setProvider,
    begin: () => {
      const overrideConfig = { ...service, product_name: 'profilo' };
      trackState(PAGE, { step: 'inizio', step_name: texts.form.builtIn, overrideConfig, withAction: true });
      setIsRunning(true);
    },
    reachSummary: () => trackState(PAGE, { step: 2, step_name: texts.summary.builtIn, overrideConfig: service }),
    confirm: async () => {
      if (provider) await perform(provider);
    },
    leave,
  } as const;
}
