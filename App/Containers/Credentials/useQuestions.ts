import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../Components/useOneAtATime';
import { writeLog } from '../../Services/logging';
import { judge, judgeFailure } from '../../Services/operations/outcome';
import type { Answer, NotDone, Outcome } from '../../Services/operations/outcome';
import { trackError } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { actions } from '../../Store';

export interface Refusal {
  /** What the customer reads: what went wrong, and a second line for the way on. */
  explain: (outcome: NotDone) => { mainMessage: string; subMessage?: string };
  log: string;
  /** Where it happened, as analytics count. */
  at: { step_number: number; step_name: string };
}

/**
 * Puts what the customer has typed to the bank, one thing at a time. When the bank says no they read why, and stay where
 * they are. An expired session answers nothing, and that is a no as well.
 */
export function useQuestions(page: PageName) {
  const dispatch = useDispatch();
  const { run, isBusy } = useOneAtATime();

  const ask = async <Content>(
    question: () => Promise<Answer<Content>>,
    { explain, log, at }: Refusal,
  ): Promise<Outcome<Content> | undefined> => {
    // What was wrong before is no answer to what is asked now.
    dispatch(actions.closeFeedback());
    const outcome = await run(() => question().then((answer) => judge(answer), judgeFailure));
    if (!outcome || outcome.kind === 'done') return outcome;
    const feedback = explain(outcome);
    dispatch(actions.handleApiError(feedback));
    writeLog('ERROR', log, outcome.failure);
    trackError(page, { ...at, errorMessage: feedback.mainMessage });
    return outcome;
  };

  return { ask, run, isBusy };
}
