import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from '../Store';
import type { ServiceDrawerParameters } from '../Store/homeSlice';

interface Completed {
  /** Gets no `inControlSetting` if the change failed, or if the card couldn't be read after a lost answer. */
  onPauseResumeCompleted?: (parameters: ServiceDrawerParameters) => void;
  onActivationCompleted?: () => void;
}

/** Calls the screen back after a card's activation, and after each attempt to pause or resume a card. */
export function useServiceDrawerCompleted({ onPauseResumeCompleted, onActivationCompleted }: Completed): void {
  const drawer = useSelector((state) => state.home.serviceDrawer);
  // Each finished card service puts a new object into the store. Ignore the one from before this screen opened.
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
