import { Platform } from 'react-native';

export const platform: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
