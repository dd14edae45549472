/** A page can't close its own tab: it starts anew, without anything of the customer's in memory. */
export const leaveApp = (): void => window.location.replace('/');
