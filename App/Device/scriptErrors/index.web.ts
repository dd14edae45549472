/** A browser goes on after an error, whatever it was. */
export function onScriptError(listener: (error: unknown, fatal: boolean) => void): void {
  window.addEventListener('error', ({ error, message }) => listener(error ?? message, false));
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, false));
}
