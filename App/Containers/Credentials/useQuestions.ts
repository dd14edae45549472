import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../Components/useOneAtATime';
import { isBankFailure } from '../../Models/bank';
import { writeLog } from '../../Services/logging';
import { judge, judgeFailure } from '../../Services/operations/outcome';
import type { Answer, NotDone, Outcome } from '../../Services/operations/outcome';
import { trackError } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { actions } from '../../Store';
import { ErrorMessages } from '../../Utils/errorMessages';
import { findErrorMessage } from '../../Utils/errorMessagesByCode';

export interface Refusal {
  /** What the customer reads: what went wrong, and a second line for the way on. */
  explain: (outcome: NotDone) => { mainMessage: string; subMessage?: string };
  log?: string;
  /** Where it happened, as analytics count. */
  at: { step_number: number; step_name: string };
  /** The bank has only told the customer where to go on: analytics count no error. */
  isHint?: (outcome: NotDone) => boolean;
}

const errorCodeOf = (failure: unknown) => (isBankFailure(failure) ? failure.errors[0]?.errorCode : undefined);

/**
 * Puts what the customer has typed to the bank, one thing at a time. When the bank says no they read why, and stay where
 * they are. An expired session answers nothing, and that is a no as well.
 */
export function useQuestions(page: PageName) {
  const dispatch = useDispatch();
  const { run, isBusy } = useOneAtATime();

  const ask = async <Content>(
    question: () => Promise<Answer<Content>>,
    { explain, log, at, isHint }: Refusal,
  ): Promise<Outcome<Content> | undefined> => {
    // What was wrong before is no answer to what is asked now.
    dispatch(actions.closeFeedback());
    let hasAnswered = true;
    const fail = (failure: unknown) => {
      hasAnswered = false;
      return judgeFailure(failure);
    };
    const outcome = await run(() => question().then((answer) => judge(answer), fail));
    if (!outcome || outcome.kind === 'done') return outcome;
    dispatch(actions.handleApiError(explain(outcome)));
    if (log) writeLog('ERROR', log, outcome.failure);
    // An answer that says no is no error of the service.
    if (hasAnswered || isHint?.(outcome)) return outcome;
    const errorName = errorCodeOf(outcome.failure);
    const errorMessage = findErrorMessage(errorName) ?? ErrorMessages.errorMessage;
    trackError(page, { ...at, errorMessage, errorName });
    return outcome;
  };

  return { ask, run, isBusy };
}
