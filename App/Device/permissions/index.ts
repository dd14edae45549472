import type { Permission } from 'react-native';

/** "denied": the app can ask again. "blocked": only the phone's settings can grant the permission. */
export type PermissionState = 'granted' | 'denied' | 'blocked';

export type PermissionStates = Record<string, PermissionState>;

/** Only Android needs permissions before the login. iPhones and browsers ask when a feature first needs one. */
export const requiredPermissions: Permission[] = [];

export const loggedPermissions: Permission[] = [];

export const checkPermissions = async (_names: Permission[]): Promise<PermissionStates> => ({});

export const requestPermissions = async (_names: Permission[]): Promise<PermissionStates> => ({});
