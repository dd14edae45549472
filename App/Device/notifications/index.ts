// One by one: the package as a whole wants push tokens at once, and in Expo Go on Android that ends the app.
import { dismissNotificationAsync } from 'expo-notifications/build/dismissNotificationAsync';
import { requestPermissionsAsync } from 'expo-notifications/build/NotificationPermissions';
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';

/** Asks the customer, once, whether messages may show outside the app. */
export const allowNotifications = async (): Promise<void> => void (await requestPermissionsAsync());

/** The number on the app's icon; 0 takes it away. Phones without such numbers don't mind. */
export const setBadge = async (count: number): Promise<void> => void (await setBadgeCountAsync(count));

/** Takes a message off the phone's list. */
export const removeNotification = (id: string): Promise<void> => dismissNotificationAsync(id);
