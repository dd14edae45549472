/** Hears of every error that nobody caught, before the platform deals with it. */
export function onScriptError(listener: (error: unknown, fatal: boolean) => void): void {
  const platformHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, fatal) => {
    listener(error, !!fatal);
    platformHandler(error, fatal);
  });
}
