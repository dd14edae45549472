import { useEffect } from 'react';
import type { Screen } from '../Components/LazyScreen';
import { onNetworkChange } from '../Device/network';

/** The delay before the first download, in ms, so that the home's own code and data load first. */
const START_DELAY = 1000;

/**
 * Downloads the code of all screens, one after another, while the app is idle. Each screen then opens at once, also
 * offline. After a failed download, it continues when the connection is back.
 */
export function usePreloadScreens(screens: Screen[]): void {
  useEffect(() => {
    let isOver = false;
    let isRunning = false;
    let next = 0;
    // Without `requestIdleCallback` on the platform, nothing is preloaded: each screen's code loads when it first
    // opens.
    const whenIdle = () => new Promise((go) => globalThis.requestIdleCallback?.(go));
    const downloadRest = async () => {
      if (isRunning) return;
      isRunning = true;
      while (next < screens.length) {
        await whenIdle();
        if (isOver || (await screens[next]?.prepare?.()) === false) break;
        next += 1;
      }
      isRunning = false;
    };
    let stopListening = () => {};
    const start = setTimeout(() => {
      stopListening = onNetworkChange((isConnected) => isConnected && void downloadRest());
    }, START_DELAY);
    return () => {
      isOver = true;
      clearTimeout(start);
      stopListening();
    };
  }, [screens]);
}
