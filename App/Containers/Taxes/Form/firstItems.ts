import type { StepFlowItem } from '../../../Components/StepFlow';
import { bookStep } from '../../Payments/AddressBook/bookStep';
import { leaveForm } from './leaveForm';
import { texts } from './texts';

const { step1, step2, newPayer } = texts;

interface Beginning {
  start: StepFlowItem;
  /** There is no choice of an account before the payer's. */
  isSingle: boolean;
  payerStep: {
    isTyping: boolean;
    isReady: boolean;
    isSettled: boolean;
    next: () => Promise<void>;
    goBack: () => void;
  };
  reach: (step: number, step_name: string) => () => void;
}

/**
 * The first two steps of a form: which account pays, and for whom. `title` prefers the content document's; `further` is
 * another page of the second step, while it shows.
 */
export function firstItems(
  { start, isSingle, payerStep, reach }: Beginning,
  title: (place: number, builtIn: string) => string,
  further?: { name: string; item: StepFlowItem },
): StepFlowItem[] {
  const { isTyping } = payerStep;
  const list = {
    title: title(1, step2.title),
    back: isSingle ? step1.backTitle : title(0, step2.backTitle),
    ...bookStep,
  };
  const typed = { title: title(3, newPayer.title), back: title(1, newPayer.backTitle), next: newPayer.next };
  return [
    {
      ...start,
      title: title(0, step1.title),
      back: step1.backTitle,
      next: step1.next,
      actionNext: reach(2, further?.name ?? (isTyping ? newPayer.title : step2.title)),
      actionBack: leaveForm,
    },
    {
      disableCTA: !payerStep.isReady,
      ...(further?.item ?? (isTyping ? typed : list)),
      actionNext: payerStep.next,
      disableChangeStepNext: true,
      actionBack: payerStep.goBack,
      disableChangeStepBack: isTyping,
      stepHandling: payerStep.isSettled ? 2 : undefined,
    },
  ];
}
