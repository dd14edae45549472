/** A page can't close its own tab: it makes room for an empty one. */
export const leaveApp = (): void => window.location.replace('about:blank');
