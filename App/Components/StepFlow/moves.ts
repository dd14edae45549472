/** What decides where a step leads. Steps count from 0; a jump or a redirect to 0 counts as none. */
export interface Moves {
  /** Forward only runs the step's action; whoever owns the flow moves it. */
  disableChangeStepNext?: boolean;
  jumpToStepNext?: number;
  /** Going forward passes this step by. */
  skipStepNext?: boolean;
  /** Back only runs the step's action. */
  disableChangeStepBack?: boolean;
  jumpToStepBack?: number;
  /** Going back passes this step by. */
  skipStepBack?: boolean;
  /** Where the flow goes on by itself, for as long as this is set. */
  stepHandling?: number;
}

const isStep = (target: number | undefined, count: number): target is number => !!target && target < count;

/** Gives the step itself where there is no other. */
export function stepAfter(items: Moves[], step: number, count: number): number {
  const { disableChangeStepNext, jumpToStepNext } = items[step] ?? {};
  if (disableChangeStepNext || step >= count - 1) return step;
  if (isStep(jumpToStepNext, count)) return jumpToStepNext;
  const later = items.findIndex((item, index) => index > step && index < count && !item.skipStepNext);
  return later < 0 ? step : later;
}

export function stepBefore(items: Moves[], step: number, count: number): number {
  const { disableChangeStepBack, jumpToStepBack } = items[step] ?? {};
  if (disableChangeStepBack || step === 0) return step;
  if (isStep(jumpToStepBack, count)) return jumpToStepBack;
  const earlier = items.findLastIndex((item, index) => index < step && !item.skipStepBack);
  return earlier < 0 ? step : earlier;
}

/** Follows the redirects from a step to where they end. Steps that send each other round in a circle stay. */
export function settle(items: Moves[], step: number, count: number): number {
  const seen = [step];
  for (;;) {
    const now = seen.at(-1) ?? step;
    const target = items[now]?.stepHandling;
    if (!isStep(target, count) || target === now) return now;
    if (seen.includes(target)) return step;
    seen.push(target);
  }
}
