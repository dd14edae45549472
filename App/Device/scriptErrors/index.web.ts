/**
 * Calls the listener at each uncaught JavaScript error. It is never fatal, because browsers continue after an error.
 */
export function onScriptError(listener: (error: unknown, fatal: boolean) => void): void {
  window.addEventListener('error', ({ error, message }) => listener(error ?? message, false));
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, false));
}
