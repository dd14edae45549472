import { useState } from 'react';
import { useOperation } from '../../../Components/useOperation';
import { cmsText } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { trackAction, trackState } from '../../../Services/tracking';
import type { CmsComponent } from '../../../Models/content';
import { messageFor } from './problems';
import type { Provider } from './providers';
import { newConsent } from './ProviderConsentsService';
import { texts } from './texts';

const PAGE = 'homebanking.profilo.autorizzazioneTerzeParti.nuovoConsenso';
const service = { service_name: 'autorizzazioni-terze-parti' };

/** The way to a new consent: to whom, and the customer's confirmation. */
export function useNewConsent(components: CmsComponent[]) {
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
      const mainMessage = cmsText(components[3]?.title, texts.done);
      showMessage('success', mainMessage);
      trackState(PAGE, { step: 'fine', step_name: texts.title });
      const overrideConfig = {
        product_name: 'profilo',
        service_name: 'autorizzazione-terze-parti',
        step_name: texts.summary,
        step_number: 2,
        process_esit: 'ok',
      };
      trackAction(PAGE, { overrideConfig }, 'fine_richieste_ac');
    },
    onProblem: ({ kind, failure, message }) =>
      reportFailure(failure, {
        log: `ThirdPartAuthorization: ${kind === 'unprepared' ? 'prepare' : 'execute'} error`,
        at: { page: PAGE, step_number: 2, step_name: texts.summary },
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
      trackState(PAGE, { step: 'inizio', step_name: texts.form, overrideConfig, withAction: true });
      setIsRunning(true);
    },
    reachSummary: () => trackState(PAGE, { step: 2, step_name: texts.summary, overrideConfig: service }),
    confirm: async () => {
      if (provider) await perform(provider);
    },
    leave,
  } as const;
}
