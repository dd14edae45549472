/**
 * An action that fails with it keeps its step, without a word in the log: it has told the customer why, or it was their
 * own wish.
 */
export class StepNotDone extends Error {}
