const find = () => document.getElementById('start');

/** The HTML page shows a loader before the app's code runs. A second loader, drawn by the app, would only cost time. */
export const hasLoadingPage = (): boolean => find() !== null;

export const removeLoadingPage = (): void => find()?.remove();
