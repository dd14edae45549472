/** A phone's own first picture goes by itself when something is drawn: the app has to draw the wait. */
export const hasLoadingPage = (): boolean => false;

export function removeLoadingPage(): void {}
