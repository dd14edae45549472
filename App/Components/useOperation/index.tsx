import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import { recordConfirmation, startRun } from '../../Services/operations';
import type { Given, Operation, Outcome } from '../../Services/operations';
import { messageOf, problemOf } from '../../Services/operations/problem';
import type { Problem } from '../../Services/operations/problem';
import { actions, store } from '../../Store';
import { StepNotDone } from '../StepFlow/StepNotDone';
import { useBackNavigation } from '../useBackNavigation';
import { ZynOtpConfirmationDrawer } from '../ZynOtpConfirmationDrawer';
import { ZynPasswordConfirmationDrawer } from '../ZynPasswordConfirmationDrawer';

export type { Problem };

interface Handlers<Input, Prepared, Done> {
  /** The bank has done it, and says so. Nothing else comes here. */
  onDone: (done: { input: Input; prepared?: Prepared; content?: Done }) => void;
  /** The feature's words for a problem; `null` when it shows the problem by itself, `undefined` for the usual words. */
  messageFor?: (problem: Problem) => string | null | undefined;
  /** For what else there is to do then. The customer has been told. */
  onProblem?: (problem: Problem & { message: string }) => void;
  /** The customer has closed the drawer that asks for the password or the code. */
  onCancel?: () => void;
  /** A drawer of the feature's own is still there: the one that asks comes when it has left. */
  isCovered?: boolean;
}

const WRONG_PASSWORD = 'I dati inseriti non sono corretti. Riprova';

const say = (mainMessage: string) => store.dispatch(actions.setFeedback({ type: 'error', mainMessage }));

/**
 * Takes the customer through an operation. Declare it outside of the component, draw `drawers` anywhere in the screen,
 * and let the button call `confirm` with everything that the operation works with:
 *
 *     const { confirm, isBusy, drawers } = useOperation(cardLimit, { onDone: () => setPage('confirmation') });
 *     <ZynButton text="Conferma" onPress={() => void confirm({ card, limit })} />
 */
export function useOperation<Input, Prepared, Done>(
  operation: Operation<Input, Prepared, Done>,
  handlers: Handlers<Input, Prepared, Done>,
) {
  const [run] = useState(() => startRun(operation));
  const { stage, way, ready } = useSyncExternalStore(run.subscribe, run.getState);
  const isBusy = stage === 'preparing' || stage === 'executing';
  useWaiting(isBusy);
  const latest = useLatest(handlers);

  /** Tells the customer and the feature what has become of it. */
  function tell(outcome: Outcome<Done> | undefined): void {
    const problem = problemOf(outcome);
    const { onDone, messageFor, onProblem } = latest.current ?? {};
    if (problem) {
      const own = messageFor?.(problem);
      const message = own ?? messageOf(problem, run.getState().way);
      if (own !== null) say(message);
      onProblem?.({ ...problem, message });
    }
    const { ready: done } = run.getState();
    if (outcome?.kind === 'done' && done) {
      onDone?.({ input: done.input, prepared: done.prepared, content: outcome.content });
    }
  }

  async function give(given: Given): Promise<boolean> {
    const outcome = await run.confirm(given);
    const { ready: confirmed, stage: now } = run.getState();
    if (outcome?.kind === 'done' && confirmed) recordConfirmation(operation, confirmed.input, given);
    if (!outcome && now === 'asking') say(WRONG_PASSWORD);
    tell(outcome);
    return outcome?.kind === 'done';
  }

  async function see(input: Input): Promise<boolean> {
    tell(await run.start(input));
    return run.untilIdle();
  }

  const cancel = () => {
    run.cancel();
    handlers.onCancel?.();
  };
  const isAsking = stage === 'asking' || stage === 'executing';
  const isShown = isAsking && !handlers.isCovered;
  const drawer = { disabled: stage === 'executing', onConfirm: (given: Given) => void give(given), onClose: cancel };
  const drawers: ReactNode = (
    <>
      <ZynPasswordConfirmationDrawer visible={isShown && way === 'signature'} {...drawer} />
      <ZynOtpConfirmationDrawer visible={isShown && way === 'code'} {...drawer} />
    </>
  );

  return {
    /**
     * For a step that shows what the bank has prepared before the customer confirms. Rejects when there is nothing to
     * show: then a step flow stays where it is.
     */
    prepare: (input: Input): Promise<void> =>
      orStay(
        run.prepare(input).then((problem) => {
          tell(problem);
          return !problem;
        }),
      ),
    /** What the bank has prepared last. */
    prepared: ready?.prepared,
    /**
     * The customer wants it done: asks for the password or the code, and does it. Ends with the outcome, and rejects
     * unless it is done: so a step flow moves on only then.
     */
    confirm: (input: Input): Promise<void> => orStay(see(input)),
    /** For a screen that asks for the code by itself (`codeOnPage`), after `prepare`. */
    confirmCode: (confirmationCode: string): Promise<void> => orStay(give({ confirmationCode })),
    /** Something is under way: for the look of the button that was pressed. It needs no protection. */
    isBusy,
    /** The customer is being asked, or has just confirmed. */
    isAsking,
    drawers,
  };
}

/** Rejects when it is not done. Whoever isn't interested needn't catch: the customer has been told. */
function orStay(work: Promise<boolean>): Promise<void> {
  const ended = work.then((isDone) => {
    if (!isDone) throw new StepNotDone();
  });
  ended.catch(() => {});
  return ended;
}

/** The customer sees that something is under way, and can't leave before its outcome. */
function useWaiting(isBusy: boolean): void {
  useBackNavigation(() => isBusy);
  useEffect(() => {
    if (!isBusy) return;
    store.dispatch(actions.setIsLoadingApi(true));
    return () => void store.dispatch(actions.setIsLoadingApi(false));
  }, [isBusy]);
}

/** What the screen says now, however long ago the customer pressed; nothing when it is gone. */
function useLatest<Value>(value: Value) {
  const latest = useRef<Value>(undefined);
  useEffect(() => {
    latest.current = value;
    return () => {
      latest.current = undefined;
    };
  });
  return latest;
}
