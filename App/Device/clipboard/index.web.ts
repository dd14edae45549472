/** Rejects if the browser doesn't allow the page to use the clipboard. */
export const copy = (text: string): Promise<void> => navigator.clipboard.writeText(text);
