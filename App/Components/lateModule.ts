import { useSyncExternalStore } from 'react';

/** How long to wait before retrying a failed download, in ms. */
const RETRY_DELAY = 3000;

/**
 * For code that the first screen doesn't need. Loads the code when the app is idle, or earlier if a component needs it.
 * Returns a hook that gives undefined until the code is loaded. A failed download is retried while a component waits
 * for the code, and whenever another component needs it.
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
        if (waiting.size > 0) setTimeout(load, RETRY_DELAY);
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
