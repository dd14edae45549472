// Does nothing in browsers: a tab has no number on its icon and no list of notifications.

export const allowNotifications = async (): Promise<void> => {};

export const setBadge = async (_count: number): Promise<void> => {};

export const removeNotification = async (_id: string): Promise<void> => {};
