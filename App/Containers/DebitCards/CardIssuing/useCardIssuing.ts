import { useEffect, useState } from 'react';
import type { Problem } from '../../../Components/useOperation';
import { reportFailure } from '../../../Services/failures';
import { trackState } from '../../../Services/tracking';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { trackCardEvent } from '../../ProductServices/cardEvents';
import type { IssuingPage } from './issuingPages';
import type { IssuingReason } from './cardIssuing';
import { issuingReasons, texts, tracked } from './texts';

const { problems } = texts;

/** What the bank says is wrong, in words for the customer. */
const reasonOf = ({ code, description }: Problem): string | undefined => {
  if (description.includes('TIBCO-BW-BINDING-SOAP-550100')) return problems.busy;
  return code === 'F0202' && description.includes('Reissuing Request already applied') ? problems.already : undefined;
};

/** What analytics hear of these codes, whatever the bank says besides. */
const trackedProblems: Record<string, string> = {
  '0305': problems.busy,
  F0202: tracked.already,
  F9014: problems.wrongPassword,
};

/** What the reissue of a debit and of a credit card have in common. */
export function useCardIssuing({ page, service, productName, calls }: IssuingPage, dossierNumber: string) {
  const [reason, setReason] = useState<IssuingReason | null>(null);
  const [isDone, setIsDone] = useState(false);
  return {
    reason,
    setReason,
    recapReason: reason && issuingReasons[reason].recap,
    isDone,
    reachStep: (step: number) => trackState(page, { step, step_name: tracked.recap }),
    /** The bank has taken the request for the card with this number. */
    conclude(number?: string | null): void {
      trackCardEvent(service, 'ok', number);
      trackState(page, {
        step: 'fine',
        step_name: tracked.done,
        withAction: true,
        actionOptions: {
          dossierNumber,
          overrideConfig: {
            product_name: productName,
            service_name: 'riemissione_carta',
            step_name: tracked.recap,
            step_number: 3,
          },
        },
      });
      setIsDone(true);
    },
    messageFor: (problem: Problem): string | undefined =>
      problem.kind === 'refused' ? (reasonOf(problem) ?? getErrorMessage(problem.failure)) : undefined,
    /** The app doesn't know the card: there is nothing to ask for. */
    refuse: () => reportFailure(undefined, { log: 'CardIssuing : no card', banner: ErrorMessages['appjson.generic'] }),
    report(problem: Problem, number?: string | null): void {
      const { kind, code, failure } = problem;
      const call = kind === 'unprepared' ? calls.prepare : kind === 'wrongProof' ? calls.prove : calls.execute;
      reportFailure(failure, {
        log: `CardIssuing : errore API ${call}`,
        at: { page, step_number: service === 'carta-deb-riemiss' ? 3 : 2, step_name: tracked.recap },
        message: kind === 'unprepared' ? undefined : trackedProblems[code],
      });
      if (kind === 'refused' && !reasonOf(problem)) trackCardEvent(service, 'ko', number);
    },
  };
}

/** The first step shows: once, or each time that the customer begins anew. */
export function useTrackedStart({ page }: IssuingPage, isBegun = true): void {
  useEffect(() => {
    if (!isBegun) trackState(page);
    else trackState(page, { step: 'inizio', step_name: tracked.reason, withAction: true });
  }, [page, isBegun]);
}
