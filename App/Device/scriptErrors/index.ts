/** Calls the listener at each uncaught JavaScript error, before the phone's own error handler runs. */
export function onScriptError(listener: (error: unknown, fatal: boolean) => void): void {
  const platformHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, fatal) => {
    listener(error, !!fatal);
    platformHandler(error, fatal);
  });
}
