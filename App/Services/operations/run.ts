import { BankFailure } from '../../Models/bank';
import { printDate } from '../../Utils/dates';
import { judge, judgeFailure } from './outcome';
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
  /** `doubting`: the customer is asked whether they have checked what became of the attempt before. */
  stage: 'idle' | 'preparing' | 'doubting' | 'asking' | 'executing';
  way?: Way;
  /** The latest that was prepared. It stays when all is over, for the screen that shows it. */
  ready?: Ready<Input, Prepared>;
}

/** The calls of an operation, from the first to the last. */
export interface Steps<Input, Prepared, Done, Given, Proof> {
  way: () => Way;
  prepare?: (input: Input) => Promise<Answer<Prepared>>;
  /** The name that the bank has given it; `null` where it gives none. */
  identify?: ((prepared: Prepared) => string | null | undefined) | null;
  /** Makes of what the customer gives what the bank wants to see; nothing when it can't be theirs. Executes nothing. */
  prove: (ready: Ready<Input, Prepared>, given: Given | undefined) => Promise<Proof | undefined>;
  execute: (ready: Ready<Input, Prepared>, proof: Proof) => Promise<Answer<Done>>;
  isDone?: (content: Done) => boolean;
  /** What the customer wants, where there is more in the input. */
  wishOf?: (input: Input) => unknown;
  /** Done twice it is the same as done once. */
  isRepeatable?: boolean;
  /** Whether it is the password or the code that the bank refuses; a void one is of no use any more. */
  judgeProof?: (failure: unknown) => 'wrong' | 'void' | undefined;
  /** Notes who has confirmed what, and how. */
  record?: (input: Input, given: Given | undefined) => void;
  /** Reads again what the operation changes. */
  refresh?: ((input: Input) => Promise<unknown>) | null;
}

/** An operation that may have been done. Until the bank says that it is, the same wish is the same operation. */
interface Doubt<Input, Prepared> {
  ready: Ready<Input, Prepared>;
  /** Its code is of no use any more. */
  isVoid?: boolean;
  /** The customer says that they have looked, and want it all the same. */
  hasChecked?: boolean;
}

/**
 * What changes by itself: how much is left, which the operation itself has lowered, and what the bank names and enciphers
 * anew each time.
 */
const PASSING = /^(available|(balancingItem|correlationI[dD]|timestamp)$)|_enc$/;

/** Its answers name the payment anew as well. In a wish such a name says which payment is meant. */
const RENAMED = /^(identificationKey|dispositionId)$/;

/**
 * Banks date what is for today with the moment at which they were asked, and a day typed again is another moment of it. It
 * is the day that counts. A `day` up to 31 is one of each month.
 */
const dayOf = (key: string, part: unknown) =>
  typeof part === 'number' && (key.endsWith('Date') || (key === 'day' && part > 31)) ? printDate(part) : part;

const meaningOf = (value: unknown, isPassing: (key: string) => boolean) =>
  JSON.stringify(value, (key, part: unknown) => (isPassing(key) ? undefined : dayOf(key, part)));

const isSame = (one: unknown, other: unknown, isPassing = (key: string) => PASSING.test(key)) =>
  meaningOf(one, isPassing) === meaningOf(other, isPassing);

const isSameAnswer = (one: unknown, other: unknown) =>
  isSame(one, other, (key) => PASSING.test(key) || RENAMED.test(key));

/** They have given up, or something is under way: there is nothing to tell. */
const NOTHING: NotDone<never> = { kind: 'refused', unasked: 'unprepared' };

/**
 * Takes an operation from the first tap to its outcome. Each step locks the others out at once, by a plain value: neither
 * a second tap nor a redraw starts anything again. It lives as long as somebody listens: when the screen is gone, nothing
 * more is sent.
 */
export function createRun<Input, Prepared, Done, Given, Proof>(steps: Steps<Input, Prepared, Done, Given, Proof>) {
  let state: RunState<Input, Prepared> = { stage: 'idle' };
  /** The latest that was prepared waits to be executed. */
  let isOpen = false;
  let doubts: Doubt<Input, Prepared>[] = [];
  /** What a screen has shown the customer of it. */
  let shown: Prepared | undefined;
  /** Of which nobody knows whether it was done, and whose effect has still to be read. */
  let unread: { input: Input; reading?: Promise<void> } | undefined;
  let end: (outcome?: Outcome<Done>) => void = () => {};
  let answerDoubt: (hasChecked: boolean) => void = () => {};
  const listeners = new Set<() => void>();

  function enter(stage: RunState<Input, Prepared>['stage']): void {
    state = { ...state, stage };
    for (const listener of listeners) listener();
  }

  const refresh = async (input: Input) => steps.refresh?.(input);

  const wishOf = (input: Input | undefined) => (input !== undefined && steps.wishOf ? steps.wishOf(input) : input);
  const isSameWish = (one: Input | undefined, other: Input) => isSame(wishOf(one), wishOf(other));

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

  /** What can't be sent again as the same operation might be done twice: only the customer knows better. */
  async function isSafe(doubt: Doubt<Input, Prepared>): Promise<boolean> {
    if (steps.isRepeatable || doubt.hasChecked || (doubt.ready.correlationId && !doubt.isVoid)) return true;
    const { stage } = state;
    doubt.hasChecked = await new Promise<boolean>((resolve) => {
      answerDoubt = resolve;
      enter('doubting');
    });
    enter(doubt.hasChecked ? stage : 'idle');
    return doubt.hasChecked;
  }

  async function makeReady(input: Input): Promise<void> {
    let prepared = undefined as Prepared;
    let correlationId: string | null | undefined;
    // Without such a call there is nothing that the bank could have said.
    if (steps.prepare) {
      const outcome = judge(await steps.prepare(input));
      if (outcome.kind !== 'done') return Promise.reject(outcome.failure);
      if (outcome.content === undefined) throw new BankFailure('malformed');
      prepared = outcome.content;
      correlationId = steps.identify?.(prepared);
      // What has no name could not be told from another one when its answer gets lost.
      if (steps.identify && !correlationId) throw new BankFailure('malformed');
    }
    state = { ...state, ready: { input, prepared, correlationId: correlationId ?? undefined } };
    doubts = doubts.filter(({ ready }) => !isSameWish(ready.input, input));
    isOpen = true;
  }

  /** Gives what went wrong, if anything. Leaves the stage to the caller when all is well. */
  async function getReady(input: Input, forScreen: boolean): Promise<NotDone<never> | undefined> {
    state = { ...state, way: steps.way() };
    enter('preparing');
    let problem: NotDone<never> | undefined;
    try {
      await readEffect();
      const doubt = doubts.find(({ ready }) => isSameWish(ready.input, input));
      if (doubt && !(await isSafe(doubt))) return NOTHING;
      // Customers type the code that they have.
      if (doubt && !doubt.isVoid && (doubt.ready.correlationId || state.way === 'code')) {
        state = { ...state, ready: doubt.ready };
        isOpen = true;
      } else if (doubt || forScreen || !isOpen || !isSameWish(state.ready?.input, input)) {
        await makeReady(input);
      }
      const prepared = state.ready?.prepared;
      const hasChanged = !forScreen && shown !== undefined && !isSameAnswer(shown, prepared);
      if (hasChanged) problem = { kind: 'refused', unasked: 'changed' };
      if (hasChanged || forScreen) shown = prepared;
    } catch (failure) {
      // Whatever went wrong, nothing was executed.
      problem = { kind: 'refused', failure, unasked: 'unprepared' };
    }
    if (problem) enter('idle');
    return problem;
  }

  const doubtOf = (ready: Ready<Input, Prepared>) => doubts.find((doubt) => doubt.ready === ready);

  /** After a repetition: the bank's no may mean that it has done it the first time. */
  function judgeAgain(doubt: Doubt<Input, Prepared>, failure: unknown, byPage: boolean): Outcome<Done> | undefined {
    const fault = steps.judgeProof?.(failure);
    // Typed wrongly: they are asked again.
    if (fault === 'wrong') return byPage ? { kind: 'refused', failure } : undefined;
    if (state.way === 'code') doubt.isVoid = fault === 'void' || !doubt.ready.correlationId;
    return { kind: 'unknown', failure };
  }

  /** Without an outcome the proof can't be theirs. */
  async function send(
    ready: Ready<Input, Prepared>,
    given: Given | undefined,
    byPage: boolean,
  ): Promise<Outcome<Done> | undefined> {
    const doubt = doubtOf(ready);
    let proof: Proof | undefined;
    try {
      await readEffect();
      proof = await steps.prove(ready, given);
      if (listeners.size === 0) throw new Error('The customer has left before it was sent');
    } catch (failure) {
      return doubt && steps.judgeProof?.(failure) ? judgeAgain(doubt, failure, byPage) : { kind: 'refused', failure };
    }
    if (proof === undefined) return undefined;
    let outcome: Outcome<Done>;
    try {
      outcome = judge(await steps.execute(ready, proof), steps.isDone);
    } catch (failure) {
      outcome = judgeFailure(failure);
    }
    if (!doubt || outcome.kind !== 'refused' || outcome.failure === undefined) return outcome;
    return judgeAgain(doubt, outcome.failure, byPage);
  }

  function conclude(ready: Ready<Input, Prepared>, outcome: Outcome<Done>, given?: Given, byPage = false): void {
    const doubt = doubtOf(ready);
    if (outcome.kind === 'done') {
      isOpen = false;
      doubts = doubts.filter((one) => one !== doubt);
      steps.record?.(ready.input, given);
      refresh(ready.input).catch(() => {});
    } else if (outcome.kind === 'unknown') {
      if (doubt) doubt.hasChecked = false;
      else doubts.push({ ready });
      unread = { input: ready.input };
      // The customer is about to look. If this fails, the next attempt begins with it.
      readEffect().catch(() => {});
    } else if (!byPage) {
      isOpen = false;
    }
  }

  async function carryOut(given?: Given, byPage = false): Promise<Outcome<Done> | undefined> {
    const { ready } = state;
    if (!ready) return undefined;
    enter('executing');
    const outcome = await send(ready, given, byPage);
    if (!outcome && !byPage) {
      enter('asking');
      return undefined;
    }
    if (outcome) {
      conclude(ready, outcome, given, byPage);
      end(outcome);
    }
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
    async prepare(input: Input): Promise<NotDone<never> | undefined> {
      if (state.stage !== 'idle') return NOTHING;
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
      if (problem) return problem === NOTHING ? undefined : problem;
      if (state.way === 'tap') return carryOut();
      enter('asking');
      return new Promise((resolve) => (end = resolve));
    },

    /** The customer says that they have looked what became of the attempt before, and still wants it done. */
    goOn: () => answerDoubt(true),

    /** The customer confirms what they were asked to. Says whether that can be theirs. */
    confirm: async (given: Given): Promise<boolean> => state.stage !== 'asking' || !!(await carryOut(given)),

    /** The same for a screen that asks by itself, after `prepare`. It may go on asking until it is done. */
    async confirmOnPage(given: Given): Promise<Outcome<Done> | undefined> {
      const { stage, ready } = state;
      if (!ready) throw new Error('Nothing has been prepared');
      if (stage !== 'idle' || !isOpen) return undefined;
      const doubt = doubtOf(ready);
      return doubt && !(await isSafe(doubt)) ? undefined : carryOut(given, true);
    },

    /** The customer gives up, unless it is too late. Who asks for a code again gets a new one. */
    cancel(): boolean {
      const { stage, way, ready } = state;
      if (stage === 'doubting') answerDoubt(false);
      if (stage !== 'asking') return stage === 'doubting';
      if (way === 'code' && ready && !doubtOf(ready)) isOpen = false;
      end();
      enter('idle');
      return true;
    },
  };
}
