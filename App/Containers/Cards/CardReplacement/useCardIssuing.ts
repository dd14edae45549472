import { useEffect, useState } from 'react';
import type { Problem } from '../../../Components/useOperation';
import { reportFailure } from '../../../Services/failures';
import { trackState } from '../../../Services/tracking';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { trackCardEvent } from '../cardEvents';
import type { IssuingReason } from './cardIssuing';
import type { IssuingPage } from './issuingPages';
import { issuingReasons, texts, tracked } from './texts';

const { problems } = texts;

/** The message for two refusals that the app recognises by the bank's description. Undefined for all others. */
const reasonOf = ({ code, description }: Problem): string | undefined => {
  if (description.includes('TIBCO-BW-BINDING-SOAP-550100')) return problems.busy;
  return code === 'F0202' && description.includes('Reissuing Request already applied') ? problems.already : undefined;
};

/** The texts that analytics receive for these error codes, in place of the message that the customer reads. */
const trackedProblems: Record<string, string> = {
  '0305': problems.busy,
  F0202: tracked.already,
  F9014: problems.wrongPassword,
};

export function useCardIssuing({ page, service, productName, calls }: IssuingPage, dossierNumber: string) {
  const [reason, setReason] = useState<IssuingReason | null>(null);
  const [isDone, setIsDone] = useState(false);
  return {
    reason,
    setReason,
    recapReason: reason && issuingReasons[reason].recap,
    isDone,
    reachStep: (step: number) => trackState(page, { step, step_name: tracked.recap }),
    /** Call when the bank has accepted the request. `number` is the old card's. */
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
    messageFor(problem: Problem): string | undefined {
      // The bank may refuse a repeated request because the first one, whose answer got lost, is in progress.
      if (problem.kind === 'unknown') return reasonOf(problem);
      return problem.kind === 'refused' ? (reasonOf(problem) ?? getErrorMessage(problem.failure)) : undefined;
    },
    /** Call when the card isn't in the store, so that nothing can be requested. */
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

/** Tracks the introduction, and the start of the flow each time `isBegun` becomes true. */
export function useTrackedStart({ page }: IssuingPage, isBegun = true): void {
  useEffect(() => {
    if (!isBegun) trackState(page);
    else trackState(page, { step: 'inizio', step_name: tracked.reason, withAction: true });
  }, [page, isBegun]);
}
