import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../Components/useOneAtATime';
import { reportFailure } from '../../Services/failures';
import type { Banner } from '../../Services/failures';
import { judge, judgeFailure } from '../../Services/operations/outcome';
import type { Answer, Failed, Outcome } from '../../Services/operations/outcome';
import type { PageName } from '../../Services/tracking';
import { actions } from '../../Store';

export interface Refusal {
  /**
   * The message for the customer: what went wrong, and in a second line what to do next. Undefined if the form itself
   * shows it.
   */
  explain: (outcome: Failed) => Banner | undefined;
  log?: string;
  /** The step in which the error happened, for analytics. */
  at: { step_number: number; step_name: string };
  /**
   * Returns true if the refusal only tells the customer to go another way, for example to the login because they are
   * already registered. Analytics don't count it as an error.
   */
  isHint?: (outcome: Failed) => boolean;
}

/**
 * `ask` sends one request at a time. Unless the bank accepts it, the customer sees a message. After an expired session
 * the login opens as well. Returns undefined while another request is running.
 */
export function useQuestions(page: PageName) {
  const dispatch = useDispatch();
  const { run, isBusy } = useOneAtATime();

  const ask = async <Content>(
    question: () => Promise<Answer<Content>>,
    { explain, log, at, isHint }: Refusal,
  ): Promise<Outcome<Content> | undefined> => {
    dispatch(actions.closeFeedback());
    let hasAnswered = true;
    const fail = (failure: unknown) => {
      hasAnswered = false;
      return judgeFailure(failure);
    };
    const judged = await run(() => question().then((answer) => judge(answer), fail));
    if (!judged || judged.kind === 'done') return judged;
    // A gateway's timeout can look like an expired session, so the bank may have acted.
    const outcome: Failed<Content> = judged.kind === 'expired' ? { kind: 'unknown', failure: undefined } : judged;
    // Analytics count only rejected requests as errors, not valid answers whose `messageResponse` says no.
    const isError = !hasAnswered && !isHint?.(outcome);
    reportFailure(outcome.failure, { log, at: isError ? { page, ...at } : undefined, banner: explain(outcome) });
    return outcome;
  };

  return { ask, run, isBusy };
}
