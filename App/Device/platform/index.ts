import { Platform } from 'react-native';

/** The browser build counts as an Android phone. */
export const platform: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
