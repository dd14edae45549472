/** Rejects where the browser doesn't let the page. */
export const copy = (text: string): Promise<void> => navigator.clipboard.writeText(text);
