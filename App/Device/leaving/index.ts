import { BackHandler } from 'react-native';

/** Closes the app. */
export const leaveApp = (): void => BackHandler.exitApp();
