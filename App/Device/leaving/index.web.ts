/** A page can't close its own tab, so it reloads: that removes the customer's data from memory. */
export const leaveApp = (): void => window.location.replace('/');
