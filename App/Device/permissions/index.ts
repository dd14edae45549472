import type { Permission } from 'react-native';

/** "blocked" is a refusal for good: only the phone's settings can change it. */
export type PermissionState = 'granted' | 'denied' | 'blocked';

export type PermissionStates = Record<string, PermissionState>;

/** Only Android asks before the app may start; iOS asks when a facility is first used, a browser too. */
export const requiredPermissions: Permission[] = [];

export const loggedPermissions: Permission[] = [];

export const checkPermissions = async (_names: Permission[]): Promise<PermissionStates> => ({});

export const requestPermissions = async (_names: Permission[]): Promise<PermissionStates> => ({});
