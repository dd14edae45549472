import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from '../Store';
import type { ServiceDrawerParameters } from '../Store/homeSlice';

interface Completed {
  /** `inControlSetting` is missing if the change failed, or if the card couldn't be read after a lost answer. */
  onPauseResumeCompleted?: (parameters: ServiceDrawerParameters) => void;
  onActivationCompleted?: () => void;
}

/** Calls the screen back each time a card service has ended in its drawer. */
export function useServiceDrawerCompleted({ onPauseResumeCompleted, onActivationCompleted }: Completed): void {
  const drawer = useSelector((state) => state.home.serviceDrawer);
  // Each card service that ends puts a new object into the store. An object from before this screen opened doesn't
  // count.
  const seen = useRef(drawer);
  const reportCompleted = useEffectEvent(() => {
    if (drawer.open || seen.current === drawer) return;
    if (drawer.isLastPauseResumeDrawerSuccess) onPauseResumeCompleted?.(drawer.parameters ?? {});
    if (drawer.isLastActivationDrawerSuccess) onActivationCompleted?.();
  });
  useEffect(() => {
    reportCompleted();
    seen.current = drawer;
  }, [drawer]);
}
