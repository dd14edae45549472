/** Thrown by a step's `onNext` or `onBack`: the flow stays on the step, and nothing is logged. */
export class StepNotDone extends Error {}
