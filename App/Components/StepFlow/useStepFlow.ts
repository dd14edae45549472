import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { writeLog } from '../../Services/logging';
import { actions, store } from '../../Store';
import { useBackNavigation } from '../useBackNavigation';
import { useDoubleTap } from '../useDoubleTap';
import { settle, stepAfter, stepBefore } from './moves';
import type { StepAction, ZynStepFlowProps } from './props';
import { StepNotDone } from './StepNotDone';

/** Runs the action now, and says in the end whether it went well. */
const succeeds = (action: StepAction | undefined, name: string): Promise<boolean> =>
  new Promise((resolve) => resolve(action?.())).then(
    () => true,
    (error) => {
      if (!(error instanceof StepNotDone)) writeLog('ERROR', `ZynStepFlow: exception calling ${name}()`, error);
      return false;
    },
  );

/** Back belongs to the flow: no finger that sweeps from the edge may take the whole screen away. */
export function useNoSweepingBack() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    navigation?.setOptions({ gestureEnabled: false });
    return () => navigation?.setOptions({ gestureEnabled: true });
  }, [navigation]);
}

type Given = Pick<ZynStepFlowProps, 'items' | 'startStep' | 'forcedStep' | 'setForcedStep'> & { count: number };

/** Which step shows, and what the buttons and the back key make of it. */
export function useStepFlow({ items, count, startStep = 0, forcedStep, setForcedStep }: Given) {
  const [step, setStep] = useState(startStep);
  const wanted = settle(items, Math.min(forcedStep ?? step, count - 1), count);
  if (wanted !== step) setStep(wanted);
  const isForced = forcedStep != null;
  useEffect(() => {
    if (isForced) setForcedStep?.();
    // oxlint-disable-next-line react/exhaustive-deps -- once for each forced move
  }, [isForced]);

  // From the first press until the action's end nothing else is pressed, and nobody goes back: what the bank answers
  // belongs to the step that asked.
  const isBusy = useRef(false);

  const item = items[step] ?? {};
  const isDoubleTap = useDoubleTap(`${step} ${item.part}`);

  async function press(
    action: StepAction | undefined,
    name: string,
    moves: boolean,
    event?: GestureResponderEvent,
  ): Promise<void> {
    if (isBusy.current || isDoubleTap(event)) return;
    isBusy.current = true;
    // What was wrong before is no answer to what is asked now.
    store.dispatch(actions.closeFeedback());
    const target = moves ? stepAfter(items, step, count) : step;
    const ok = await succeeds(action, name);
    isBusy.current = false;
    // To where it is already, it must not be told: React would remember it, and undo a forced step with it.
    if (ok && target !== step) setStep((now) => (now === step ? target : now));
  }

  function goBack(): void {
    if (isBusy.current) return;
    items[step]?.actionBack?.();
    setStep(stepBefore(items, step, count));
  }

  useBackNavigation(() => {
    goBack();
    return true;
  });
  useNoSweepingBack();

  return {
    step,
    item,
    goBack,
    next: (event?: GestureResponderEvent) => void press(item.actionNext, 'actionNext', true, event),
    secondaryNext: (event?: GestureResponderEvent) =>
      void press(item.secondaryNextAction, 'secondaryNextAction', !!item.changeStepSecondaryCTA, event),
    /** For what would leave the flow. */
    unlessBusy: (leave: () => void) => {
      if (!isBusy.current) leave();
    },
  };
}
