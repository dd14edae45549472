import { settings } from '../../Utils/settings';

/** A bank that runs on the same computer can be reached without a network. */
const isBankLocal = () => /^(localhost|127(\.\d+){3}|\[::1\])$/.test(new URL(settings.baseURL).hostname);

export function onNetworkChange(listener: (connected: boolean) => void): () => void {
  const report = () => listener(navigator.onLine || isBankLocal());
  report();
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
