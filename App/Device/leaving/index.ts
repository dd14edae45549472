import { BackHandler } from 'react-native';

export const leaveApp = (): void => BackHandler.exitApp();
