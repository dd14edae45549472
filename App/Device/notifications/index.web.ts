// A browser tab has no icon to number and no list of messages.

export const allowNotifications = async (): Promise<void> => {};

export const setBadge = async (_count: number): Promise<void> => {};

export const removeNotification = async (_id: string): Promise<void> => {};
