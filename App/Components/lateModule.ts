import { useSyncExternalStore } from 'react';

/** Before a failed download is tried again. */
const PAUSE = 3000;

/**
 * Code that the first screen does without: it comes when the browser has nothing else to do, or when it is first needed.
 * A failed download is tried again as long as somebody waits for it, or when somebody needs it next.
 */
export function lateModule<Module>(download: () => Promise<Module>): () => Module | undefined {
  let loaded: Module | undefined;
  let loading = false;
  const waiting = new Set<() => void>();

  function load() {
    if (loaded || loading) return;
    loading = true;
    download().then(
      (module) => {
        loaded = module;
        for (const redraw of waiting) redraw();
      },
      () => {
        loading = false;
        if (waiting.size > 0) setTimeout(load, PAUSE);
      },
    );
  }

  function subscribe(redraw: () => void) {
    waiting.add(redraw);
    load();
    return () => waiting.delete(redraw);
  }

  (globalThis.requestIdleCallback ?? setTimeout)(load);
  return () => useSyncExternalStore(subscribe, () => loaded);
}
