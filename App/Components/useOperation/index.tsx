import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import { recordConfirmation, startRun } from '../../Services/operations';
import type { Given, Operation, Outcome } from '../../Services/operations';
import { messageOf, problemOf } from '../../Services/operations/problem';
import type { Problem } from '../../Services/operations/problem';
import { actions, store } from '../../Store';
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

  /** Tells the customer and the feature what has become of it. Says whether all is well. */
  function tell(outcome: Outcome<Done> | undefined): boolean {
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
    return !outcome || outcome.kind === 'done';
  }

  async function give(given: Given): Promise<void> {
    const outcome = await run.confirm(given);
    const { ready: confirmed, stage: now } = run.getState();
    if (outcome?.kind === 'done' && confirmed) recordConfirmation(operation, confirmed.input, given);
    if (!outcome && now === 'asking') say(WRONG_PASSWORD);
    tell(outcome);
  }

  const cancel = () => {
    run.cancel();
    handlers.onCancel?.();
  };
  const isAsking = stage === 'asking' || stage === 'executing';
  const drawer = { disabled: stage === 'executing', onConfirm: (given: Given) => void give(given), onClose: cancel };
  const drawers: ReactNode = (
    <>
      <ZynPasswordConfirmationDrawer visible={isAsking && way === 'signature'} {...drawer} />
      <ZynOtpConfirmationDrawer visible={isAsking && way === 'code'} {...drawer} />
    </>
  );

  return {
    /**
     * For a step that shows what the bank has prepared before the customer confirms. Rejects when there is nothing to
     * show, so that the step flow stays where it is.
     */
    prepare: async (input: Input): Promise<void> => {
      const outcome = await run.prepare(input);
      tell(outcome);
      if (outcome) return Promise.reject(outcome.failure);
    },
    /** What the bank has prepared last. */
    prepared: ready?.prepared,
    /** The customer wants it done: asks for the password or the code, and does it. */
    confirm: async (input: Input): Promise<void> => void tell(await run.start(input)),
    /** For a screen that asks for the code by itself (`codeOnPage`), after `prepare`. */
    confirmCode: (confirmationCode: string): Promise<void> => give({ confirmationCode }),
    /** Something is under way: for the look of the button that was pressed. It needs no protection. */
    isBusy,
    /** The customer is being asked, or has just confirmed. */
    isAsking,
    drawers,
  };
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
