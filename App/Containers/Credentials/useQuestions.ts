import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../Components/useOneAtATime';
import { reportFailure } from '../../Services/failures';
import type { Banner } from '../../Services/failures';
import { judge, judgeFailure } from '../../Services/operations/outcome';
import type { Answer, NotDone, Outcome } from '../../Services/operations/outcome';
import type { PageName } from '../../Services/tracking';
import { actions } from '../../Store';

export interface Refusal {
  /** What the customer reads: what went wrong, and a second line for the way on. */
  explain: (outcome: NotDone) => Banner;
  log?: string;
  /** Where it happened, as analytics count. */
  at: { step_number: number; step_name: string };
  /** The bank has only told the customer where to go on: analytics count no error. */
  isHint?: (outcome: NotDone) => boolean;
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
    // An answer that says no is no error of the service.
    const isError = !hasAnswered && !isHint?.(outcome);
    reportFailure(outcome.failure, { log, at: isError ? { page, ...at } : undefined, banner: explain(outcome) });
    return outcome;
  };

  return { ask, run, isBusy };
}
