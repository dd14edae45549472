const find = () => document.getElementById('start');

/** The page shows the wait before the app is there: drawing it once more would only delay what comes after it. */
export const hasFirstPicture = (): boolean => find() !== null;

export const endFirstPicture = (): void => find()?.remove();
