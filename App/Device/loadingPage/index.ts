/** Phones hide the splash screen at the first render, so the app has to draw its own loader. */
export const hasLoadingPage = (): boolean => false;

export function removeLoadingPage(): void {}
