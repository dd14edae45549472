import { judge, judgeFailure, read } from './outcome';
import type { Answer, NotDone, Outcome } from './outcome';

/** What the bank has prepared. It is executed as it stands here, whatever the screens say meanwhile. */
export interface Ready<Input, Prepared = unknown> {
  input: Input;
  /** What the bank answered to it. */
  prepared?: Prepared;
  /** Names the operation to the bank: however often it is sent, it is done once. */
  correlationId?: string;
}

/** How the customer confirms. */
export type Way =
  /** With the password or a finger, and the phone signs. */
  | 'signature'
  /** With a code that the bank sends. */
  | 'code'
  /** With such a code, which the screen itself asks for. */
  | 'codeOnPage'
  /** By pressing the button. */
  | 'tap';

export interface RunState<Input, Prepared> {
  stage: 'idle' | 'preparing' | 'asking' | 'executing';
  way?: Way;
  /** The latest that was prepared. It stays when all is over, for the screen that shows it. */
  ready?: Ready<Input, Prepared>;
}

/** The calls of an operation, from the first to the last. */
export interface Steps<Input, Prepared, Done, Given, Proof> {
  way: () => Way;
  prepare?: (input: Input) => Promise<Answer<Prepared>>;
  /** Makes of what the customer gives what the bank wants to see; nothing when it can't be theirs. Executes nothing. */
  prove: (ready: Ready<Input, Prepared>, given: Given | undefined) => Promise<Proof | undefined>;
  execute: (ready: Ready<Input, Prepared>, proof: Proof) => Promise<Answer<Done>>;
  isDone?: (content: Done) => boolean;
  /** Reads again what the operation changes. */
  refresh?: (input: Input) => Promise<unknown>;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Takes an operation from the first tap to its outcome. Each step locks the others out at once, by a plain value: neither
 * a second tap nor a redraw starts anything again.
 */
export function createRun<Input, Prepared, Done, Given, Proof>(steps: Steps<Input, Prepared, Done, Given, Proof>) {
  let state: RunState<Input, Prepared> = { stage: 'idle' };
  /** Whether `state.ready` is over and done with: the next attempt is prepared anew. */
  let isSpent = true;
  /** How the latest attempt ended. */
  let isDone = false;
  /** An operation of which nobody knows whether it was done, until its effect has been read. */
  let doubtful: { input: Input; reading?: Promise<void> } | undefined;
  const listeners = new Set<() => void>();

  function enter(stage: RunState<Input, Prepared>['stage'], more?: Partial<RunState<Input, Prepared>>): void {
    state = { ...state, ...more, stage };
    for (const listener of listeners) listener();
  }

  const refresh = async (input: Input) => steps.refresh?.(input);

  async function clearDoubt(): Promise<void> {
    const doubt = doubtful;
    if (!doubt) return;
    doubt.reading ??= refresh(doubt.input).then(
      () => {
        if (doubtful === doubt) doubtful = undefined;
      },
      (failure) => {
        doubt.reading = undefined;
        throw failure;
      },
    );
    await doubt.reading;
  }

  async function makeReady(input: Input): Promise<Outcome<Prepared>> {
    const outcome: Outcome<Prepared> = steps.prepare ? read(await steps.prepare(input)) : { kind: 'done' };
    if (outcome.kind !== 'done') return outcome;
    const { content: prepared } = outcome;
    const { correlationId } = (prepared ?? {}) as { correlationId?: string };
    state = { ...state, ready: { input, prepared, correlationId } };
    isSpent = false;
    return outcome;
  }

  /** Gives what went wrong, if anything. Leaves the stage to the caller when all is well. */
  async function getReady(input: Input, reuse: boolean): Promise<NotDone | undefined> {
    isDone = false;
    enter('preparing');
    let failure: unknown;
    try {
      await clearDoubt();
      if (reuse && !isSpent && isSame(state.ready?.input, input)) return undefined;
      const outcome = await makeReady(input);
      if (outcome.kind === 'done') return undefined;
      failure = outcome.failure;
    } catch (error) {
      failure = error;
    }
    enter('idle');
    // Whatever went wrong, nothing was executed.
    return { kind: 'refused', failure, unprepared: true };
  }

  async function carryOut(ready: Ready<Input, Prepared>, given?: Given): Promise<Outcome<Done> | undefined> {
    let proof: Proof | undefined;
    try {
      await clearDoubt();
      proof = await steps.prove(ready, given);
    } catch (failure) {
      return { kind: 'refused', failure };
    }
    if (proof === undefined) return undefined;
    try {
      return judge(await steps.execute(ready, proof), steps.isDone);
    } catch (failure) {
      return judgeFailure(failure);
    }
  }

  /**
   * The customer confirms what they were asked to: it is executed, once. Without an outcome nothing was sent, as it is
   * under way already, or the proof is wrong.
   */
  async function confirm(given?: Given): Promise<Outcome<Done> | undefined> {
    const { ready, stage, way } = state;
    if (!ready || stage !== 'asking') return undefined;
    enter('executing');
    const outcome = await carryOut(ready, given);
    isDone = outcome?.kind === 'done';
    if (!outcome || (outcome.kind !== 'done' && way === 'codeOnPage')) {
      enter('asking');
    } else {
      enter('idle');
    }
    if (!outcome) return undefined;
    // Only by its identifier can the bank tell the same operation from another one like it.
    isSpent = outcome.kind !== 'unknown' || !ready.correlationId;
    if (outcome.kind === 'unknown') {
      doubtful = { input: ready.input };
      // The customer is about to look. If this fails, the next attempt begins with it.
      clearDoubt().catch(() => {});
    } else if (outcome.kind === 'done') {
      refresh(ready.input).catch(() => {});
    }
    return outcome;
  }

  const isFree = () => state.stage === 'idle' || (state.stage === 'asking' && state.way === 'codeOnPage');

  return {
    getState: () => state,
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /**
     * Has the bank prepare the operation, for a screen that shows it before the customer confirms. Gives what went wrong,
     * if anything.
     */
    async prepare(input: Input): Promise<NotDone | undefined> {
      if (!isFree()) return { kind: 'refused', unprepared: true };
      const problem = await getReady(input, false);
      const way = steps.way();
      if (!problem) enter(way === 'codeOnPage' ? 'asking' : 'idle', { way });
      return problem;
    },

    /**
     * The customer wants it done. What was prepared for other values, or has had its outcome, is prepared again. Gives an
     * outcome when there is nothing to ask the customer.
     */
    async start(input: Input): Promise<Outcome<Done> | undefined> {
      if (state.stage !== 'idle') return undefined;
      const problem = await getReady(input, true);
      if (problem) return problem;
      const way = steps.way();
      enter('asking', { way });
      return way === 'tap' ? confirm() : undefined;
    },

    confirm,

    /** Resolves when nothing is asked of the customer or the bank any more, and says whether it is done. */
    untilIdle: (): Promise<boolean> =>
      new Promise((resolve) => {
        const check = () => {
          if (state.stage !== 'idle') return;
          listeners.delete(check);
          resolve(isDone);
        };
        listeners.add(check);
        check();
      }),

    /** The customer gives up. Who asks for a code again gets a new one. */
    cancel(): void {
      if (state.stage !== 'asking') return;
      if (state.way === 'code') isSpent = true;
      enter('idle');
    },
  };
}

export type Run<Input, Prepared, Done, Given, Proof> = ReturnType<
  typeof createRun<Input, Prepared, Done, Given, Proof>
>;
