import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from '../Store';
import type { ServiceDrawerParameters } from '../Store/homeSlice';

interface Completed {
  /** Without `inControlSetting` if the change failed, or if the card couldn't be read after a lost answer. */
  onPauseResumeCompleted?: (parameters: ServiceDrawerParameters) => void;
  onActivationCompleted?: () => void;
}

/** Tells a screen, once each time, that a card service in a drawer has ended. */
export function useServiceDrawerCompleted({ onPauseResumeCompleted, onActivationCompleted }: Completed): void {
  const drawer = useSelector((state) => state.home.serviceDrawer);
  // Each end puts a new object into the store. One that was there before this screen is no news.
  const seen = useRef(drawer);
  const tell = useEffectEvent(() => {
    if (drawer.open || seen.current === drawer) return;
    if (drawer.isLastPauseResumeDrawerSuccess) onPauseResumeCompleted?.(drawer.parameters ?? {});
    if (drawer.isLastActivationDrawerSuccess) onActivationCompleted?.();
  });
  useEffect(() => {
    tell();
    seen.current = drawer;
  }, [drawer]);
}
