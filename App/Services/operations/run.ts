import { BankFailure } from '../../Models/bank';
import { judge, judgeFailure, read } from './outcome';
import type { Answer, NotDone, Outcome } from './outcome';

/** What the bank has prepared. It is executed as it stands here, whatever the screens say meanwhile. */
export interface Ready<Input, Prepared> {
  input: Input;
  /** What the bank answered to it. */
  prepared: Prepared;
  /** Names the operation to the bank: however often it is sent, it is done once. */
  correlationId?: string;
}

/** How the customer confirms. */
export type Way =
  /** With the password or a finger, and the phone signs. */
  | 'signature'
  /** With a code that the bank sends. */
  | 'code'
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
  /** Notes who has confirmed what, and how. */
  record?: (input: Input, given: Given | undefined) => void;
  /** Reads again what the operation changes. */
  refresh?: ((input: Input) => Promise<unknown>) | null;
}

/** What may become of the latest that was prepared. */
type Fate =
  /** It waits to be executed. */
  | 'open'
  /** It has had its outcome: the next attempt is another operation. */
  | 'over'
  /** It may have been done. Until the bank says that it is, the same wish is the same operation. */
  | 'doubtful';

/**
 * What changes by itself: how much is left, which the operation itself has lowered, and what the bank names and enciphers
 * anew each time.
 */
const PASSING = /^(available|balancingItem$|correlationId$)|_enc$/;

const meaningOf = (value: unknown) =>
  JSON.stringify(value, (key, part: unknown) => (PASSING.test(key) ? undefined : part));

const isSame = (one: unknown, other: unknown) => meaningOf(one) === meaningOf(other);

/**
 * Takes an operation from the first tap to its outcome. Each step locks the others out at once, by a plain value: neither
 * a second tap nor a redraw starts anything again. It lives as long as somebody listens: when the screen is gone, nothing
 * more is sent.
 */
export function createRun<Input, Prepared, Done, Given, Proof>(steps: Steps<Input, Prepared, Done, Given, Proof>) {
  let state: RunState<Input, Prepared> = { stage: 'idle' };
  let fate: Fate = 'over';
  /** What a screen has shown the customer of it. */
  let shown: Prepared | undefined;
  /** Of which nobody knows whether it was done, and whose effect has still to be read. */
  let unread: { input: Input; reading?: Promise<void> } | undefined;
  let end: (outcome?: Outcome<Done>) => void = () => {};
  const listeners = new Set<() => void>();

  function enter(stage: RunState<Input, Prepared>['stage']): void {
    state = { ...state, stage };
    for (const listener of listeners) listener();
  }

  const refresh = async (input: Input) => steps.refresh?.(input);

  async function readEffect(): Promise<void> {
    const doubt = unread;
    if (!doubt) return;
    doubt.reading ??= refresh(doubt.input).then(
      () => {
        if (unread === doubt) unread = undefined;
      },
      (failure) => {
        doubt.reading = undefined;
        throw failure;
      },
    );
    await doubt.reading;
  }

  async function askBank(input: Input): Promise<Prepared> {
    // Without such a call there is nothing that the bank could have said.
    if (!steps.prepare) return undefined as Prepared;
    const outcome = read(await steps.prepare(input));
    if (outcome.kind !== 'done') return Promise.reject(outcome.failure);
    if (outcome.content === undefined) throw new BankFailure('malformed');
    return outcome.content;
  }

  async function makeReady(input: Input): Promise<void> {
    const prepared = await askBank(input);
    const { correlationId } = (prepared ?? {}) as { correlationId?: string };
    state = { ...state, ready: { input, prepared, correlationId } };
    fate = 'open';
  }

  /** Gives what went wrong, if anything. Leaves the stage to the caller when all is well. */
  async function getReady(input: Input, forScreen: boolean): Promise<NotDone | undefined> {
    state = { ...state, way: steps.way() };
    enter('preparing');
    let problem: NotDone | undefined;
    try {
      await readEffect();
      const isTheSame = fate !== 'over' && isSame(state.ready?.input, input);
      // A code works once: for another attempt the bank sends another one.
      const canResume = fate === 'doubtful' ? state.way !== 'code' : !forScreen;
      if (!isTheSame || !canResume) await makeReady(input);
      const prepared = state.ready?.prepared;
      const hasChanged = !forScreen && shown !== undefined && !isSame(shown, prepared);
      if (hasChanged) problem = { kind: 'refused', unasked: 'changed' };
      if (hasChanged || forScreen) shown = prepared;
    } catch (failure) {
      // Whatever went wrong, nothing was executed.
      problem = { kind: 'refused', failure, unasked: 'unprepared' };
    }
    if (problem) enter('idle');
    return problem;
  }

  async function send(ready: Ready<Input, Prepared>, given?: Given): Promise<Outcome<Done> | undefined> {
    let proof: Proof | undefined;
    try {
      await readEffect();
      proof = await steps.prove(ready, given);
      if (listeners.size === 0) throw new Error('The customer has left before it was sent');
    } catch (failure) {
      return { kind: 'refused', failure };
    }
    if (proof === undefined) return undefined;
    const isRepeated = fate === 'doubtful';
    let outcome: Outcome<Done>;
    try {
      outcome = judge(await steps.execute(ready, proof), steps.isDone);
    } catch (failure) {
      outcome = judgeFailure(failure);
    }
    if (outcome.kind !== 'refused' || outcome.failure === undefined || !isRepeated) return outcome;
    // The bank's no to a repetition may mean that it has done it the first time.
    return { kind: 'unknown', failure: outcome.failure };
  }

  /** Without an outcome nothing was sent, as the proof can't be theirs: they are asked again. */
  async function carryOut(given?: Given, byPage = false): Promise<Outcome<Done> | undefined> {
    const { ready } = state;
    if (!ready) return undefined;
    enter('executing');
    const outcome = await send(ready, given);
    if (!outcome) {
      enter('asking');
      return undefined;
    }
    if (outcome.kind === 'done') {
      fate = 'over';
      steps.record?.(ready.input, given);
      refresh(ready.input).catch(() => {});
    } else if (outcome.kind === 'unknown') {
      fate = 'doubtful';
      unread = { input: ready.input };
      // The customer is about to look. If this fails, the next attempt begins with it.
      readEffect().catch(() => {});
    } else if (fate === 'open' && !byPage) {
      fate = 'over';
    }
    end(outcome);
    enter('idle');
    return outcome;
  }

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
      if (state.stage !== 'idle') return { kind: 'refused', unasked: 'unprepared' };
      const problem = await getReady(input, true);
      if (!problem) enter('idle');
      return problem;
    },

    /**
     * The customer wants it done. What was prepared for other values, or has had its outcome, is prepared again. Gives
     * nothing when they give up, or when something is under way.
     */
    async start(input: Input): Promise<Outcome<Done> | undefined> {
      if (state.stage !== 'idle') return undefined;
      const problem = await getReady(input, false);
      if (problem) return problem;
      if (state.way === 'tap') return carryOut();
      enter('asking');
      return new Promise((resolve) => (end = resolve));
    },

    /** The customer confirms what they were asked to. Says whether that can be theirs. */
    confirm: async (given: Given): Promise<boolean> => state.stage !== 'asking' || !!(await carryOut(given)),

    /** The same for a screen that asks by itself, after `prepare`. It may go on asking until it is done. */
    async confirmOnPage(given: Given): Promise<Outcome<Done> | undefined> {
      if (!state.ready) throw new Error('Nothing has been prepared');
      return state.stage === 'idle' && fate !== 'over' ? carryOut(given, true) : undefined;
    },

    /** The customer gives up, unless it is too late. Who asks for a code again gets a new one. */
    cancel(): boolean {
      if (state.stage !== 'asking') return false;
      if (state.way === 'code') fate = 'over';
      end();
      enter('idle');
      return true;
    },
  };
}
