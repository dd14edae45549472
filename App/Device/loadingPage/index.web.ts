const find = () => document.getElementById('start');

/** The page shows the wait before the app is there: drawing it once more would only delay what comes after it. */
export const hasLoadingPage = (): boolean => find() !== null;

export const removeLoadingPage = (): void => find()?.remove();
