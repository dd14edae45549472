import { settings } from '../../Utils/settings';

/** A bank on the machine itself answers without any network. */
const isBankHere = () => /^(localhost|127(\.\d+){3}|\[::1\])$/.test(new URL(settings.baseURL).hostname);

export function onNetworkChange(listener: (connected: boolean) => void): () => void {
  const report = () => listener(navigator.onLine || isBankHere());
  report();
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
