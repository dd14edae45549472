import type { StepFlowItem } from '../../../Components/StepFlow';

/** For the step of a form that shows the address book, which scrolls by itself. */
export const bookStep: StepFlowItem = {
  disableZynContainer: true,
  scrollDisabled: true,
  containerCustomStyle: { maxWidth: '100%', paddingVertical: 0, paddingHorizontal: 0 },
};
