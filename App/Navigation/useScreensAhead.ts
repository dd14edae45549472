import { useEffect } from 'react';
import type { Screen } from '../Components/LazyScreen';

/** The home's own code and figures come first. */
const PAUSE = 1000;

/**
 * Fetches the code of all screens, one after another, when the customer gives the app nothing to do: then each opens at
 * once, also without a connection.
 */
export function useScreensAhead(screens: Screen[]): void {
  useEffect(() => {
    let isOver = false;
    // Where nobody tells of idle time, each comes when it is first opened.
    const whenIdle = () => new Promise((go) => globalThis.requestIdleCallback?.(go));
    const fetchAll = async () => {
      for (const { prepare } of screens) {
        await whenIdle();
        if (isOver) return;
        await prepare?.();
      }
    };
    const pause = setTimeout(fetchAll, PAUSE);
    return () => {
      isOver = true;
      clearTimeout(pause);
    };
  }, [screens]);
}
