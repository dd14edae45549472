import { useEffect, useState } from 'react';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { cmsText, useCms, useTexts } from '../../../Services/content';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { trackPushEvent } from '../../../Services/pushEvents';
import { useRead } from '../../../Services/reads';
import { trackAction, trackState } from '../../../Services/tracking';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { useSnapshot } from '../useSnapshot';
import { getConsents, PRIVACY, privacyChange } from './PrivacyConsentsService';
import type { Privacy } from './PrivacyConsentsService';
import { consents, texts } from './texts';

const PAGE = 'homebanking.profilo.gestioneConsensiPrivacy';
const EDIT = 'homebanking.profilo.gestioneConsensiPrivacy.modifica';
const service = { service_name: 'gestione-consensi-privacy' };

function messageFor({ kind, failure, code }: Problem): string | undefined {
  if (kind !== 'refused' && kind !== 'unprepared') return undefined;
  // This error code means that one of the bank's partners hasn't answered.
  if (code.includes('TIBCO-BW-BINDING-SOAP-555030')) return getErrorMessage(failure);
  return getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
}

export function usePrivacyConsents() {
  const t = useTexts('UserProfilePrivacy', texts);
  const components = useCms('UserProfilePrivacy', { html: true });
  const [page, setPage] = useState<'intro' | 'modify' | 'confirmation'>('intro');
  const [chosen, setChosen] = useState<Partial<Privacy>>();
  useEffect(() => trackState(PAGE), []);

  const read = useSnapshot(
    useRead(PRIVACY, getConsents, {
      onFail: (failure) =>
        reportFailure(failure, {
          log: 'UserProfilePrivacy: consents',
          at: { page: PAGE, step_number: 1, step_name: texts.title.builtIn },
          message: getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA),
        }),
    }),
    page !== 'intro',
  );

  const { perform } = useOperation(privacyChange, {
    messageFor,
    onDone: () => {
      trackState(EDIT, { step: 'fine', step_name: texts.confirmation.title.builtIn });
      const overrideConfig = {
        ...service,
        product_name: 'profilo',
        step_name: texts.summary.builtIn,
        step_number: 2,
        process_esit: 'ok',
      };
      trackAction(EDIT, { overrideConfig }, 'fine_richieste_ac');
      trackPushEvent('modifica-anagr', { TYPE: 'modifica-gestione-consensi-privacy' });
      setPage('confirmation');
    },
    onProblem: ({ kind, failure, message }) =>
      reportFailure(failure, {
        log: `UserProfilePrivacy: ${kind === 'unprepared' ? 'preparePrivacies' : 'executePrivacies'}`,
        at: { page: EDIT, step_number: 2, step_name: texts.summary.builtIn },
        message,
      }),
  });

  const stored = read.data;
  const values = stored && { ...stored, ...chosen };
  return {
    t,
    page,
    trackingPath: PAGE,
    read,
    values,
    /** `html` is the full text from the content document, `whole` the built-in full text. */
    consents: consents.map(({ field, label, text, whole }, index) => {
      const component = components[4 + index];
      return {
        field,
        label: cmsText(component?.title, label),
        text: cmsText(component?.subtitle, text),
        html: component?.text || undefined,
        whole,
      };
    }),
    begin: () => {
      const overrideConfig = { ...service, product_name: 'profilo' };
      trackState(EDIT, { step: 'inizio', step_name: 'Modifica consensi privacy', overrideConfig, withAction: true });
      setChosen(undefined);
      setPage('modify');
    },
    hasChosen: chosen !== undefined,
    choose: (field: keyof Privacy, value: boolean) => setChosen({ ...chosen, [field]: value }),
    reachSummary: () => trackState(EDIT, { step: 2, step_name: texts.summary.builtIn, overrideConfig: service }),
    backToIntro: () => setPage('intro'),
    confirm: async () => {
      if (values) await perform(values);
    },
  } as const;
}
