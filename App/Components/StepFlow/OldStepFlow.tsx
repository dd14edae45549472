import { useEffect, useState } from 'react';
import { settle, stepAfter, stepBefore } from './moves';
import type { OldStepFlowProps, StepFlowItem } from './oldProps';
import type { Step } from './props';
import { StepNotDone } from './StepNotDone';
import { ZynStepFlow } from './ZynStepFlow';

/** For the screens that still hand over two lists. It goes with the last of them, as do `moves` and `oldProps`. */
export function OldStepFlow(props: OldStepFlowProps) {
  const { children, items, forcedStep, setForcedStep } = props;
  const bodies = (Array.isArray(children) ? children : [children]).filter((child) => child !== null);
  const count = bodies.length;
  const at = useState(String(props.startStep ?? 0));
  const [now, goTo] = at;
  const wanted = String(settle(items, Math.min(forcedStep ?? Number(now), count - 1), count));
  if (wanted !== now) goTo(wanted);
  const isForced = forcedStep != null;
  useEffect(() => {
    if (isForced) setForcedStep?.();
    // oxlint-disable-next-line react/exhaustive-deps -- once for each forced move
  }, [isForced]);

  const stepOf = (item: StepFlowItem, index: number): Step => {
    const leadTo = (target: number) => {
      if (target === index) throw new StepNotDone();
      goTo((last) => (last === String(index) ? String(target) : last));
    };
    const later = stepAfter(items, index, count);
    const earlier = stepBefore(items, index, count);
    return {
      ...item,
      back: item.back ?? '',
      body: bodies[index],
      isWhole: item.disableZynContainer,
      header: item.hasHeaderChildren && item.headerChildren,
      disabled: item.disableCTA,
      onNext: async () => {
        await item.actionNext?.();
        leadTo(later);
      },
      onBack: () => {
        item.actionBack?.();
        if (earlier !== index) leadTo(earlier);
        throw new StepNotDone();
      },
      second: item.secondaryNext
        ? {
            text: item.secondaryNext,
            disabled: item.disableSecondaryCTA,
            onPress: async () => {
              await item.secondaryNextAction?.();
              if (item.changeStepSecondaryCTA) leadTo(later);
            },
          }
        : undefined,
    };
  };
  return (
    <ZynStepFlow
      steps={Object.fromEntries(bodies.map((_, index) => [index, stepOf(items[index] ?? {}, index)]))}
      at={at}
      leave={() => props.cancel?.()}
      question={props.rightElement ? { title: '', text: '', ...props.context?.cancelDrawer } : undefined}
      trackingPath={props.trackingPath}
      shadowedButton={props.shadowedButton}
      childrenCta={props.childrenCta}
    />
  );
}
