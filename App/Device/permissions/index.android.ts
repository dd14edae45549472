import AsyncStorage from '@react-native-async-storage/async-storage';
import { PermissionsAndroid, Platform } from 'react-native';
import type { Permission } from 'react-native';
import type { PermissionState, PermissionStates } from './index';

const { PERMISSIONS } = PermissionsAndroid;

const FIRST_API_WITHOUT_PHONE_STATE = 29;

export const requiredPermissions: Permission[] = [
  PERMISSIONS.ACCESS_FINE_LOCATION,
  ...(Number(Platform.Version) < FIRST_API_WITHOUT_PHONE_STATE ? [PERMISSIONS.READ_PHONE_STATE] : []),
];

export const loggedPermissions: Permission[] = [
  PERMISSIONS.ACCESS_FINE_LOCATION,
  PERMISSIONS.READ_PHONE_STATE,
  PERMISSIONS.ACTIVITY_RECOGNITION,
  PERMISSIONS.CAMERA,
  PERMISSIONS.ACCESS_COARSE_LOCATION,
  PERMISSIONS.ACCESS_BACKGROUND_LOCATION,
  PERMISSIONS.ACCEPT_HANDOVER,
  PERMISSIONS.ADD_VOICEMAIL,
  PERMISSIONS.ANSWER_PHONE_CALLS,
  PERMISSIONS.BODY_SENSORS,
  PERMISSIONS.CALL_PHONE,
  PERMISSIONS.GET_ACCOUNTS,
  PERMISSIONS.PROCESS_OUTGOING_CALLS,
  PERMISSIONS.READ_CALENDAR,
  PERMISSIONS.READ_CALL_LOG,
  PERMISSIONS.READ_CONTACTS,
  PERMISSIONS.READ_EXTERNAL_STORAGE,
  PERMISSIONS.READ_PHONE_NUMBERS,
  PERMISSIONS.READ_SMS,
  PERMISSIONS.RECEIVE_MMS,
  PERMISSIONS.RECEIVE_SMS,
  PERMISSIONS.RECEIVE_WAP_PUSH,
  PERMISSIONS.RECORD_AUDIO,
  PERMISSIONS.SEND_SMS,
  PERMISSIONS.USE_SIP,
  PERMISSIONS.WRITE_CALENDAR,
  PERMISSIONS.WRITE_CALL_LOG,
  PERMISSIONS.WRITE_CONTACTS,
  PERMISSIONS.WRITE_EXTERNAL_STORAGE,
];

/** Android reports a blocked permission only in its answer to a request, so the app stores the blocked ones. */
const BLOCKED_KEY = 'permissions.blocked';

/** Treats a damaged entry as empty. The app then asks again, and Android reports again what is blocked. */
async function readBlocked(): Promise<Permission[]> {
  try {
    const stored: unknown = JSON.parse((await AsyncStorage.getItem(BLOCKED_KEY)) ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    return [];
  }
}

export async function checkPermissions(names: Permission[]): Promise<PermissionStates> {
  const blocked = await readBlocked();
  const states = names.map(async (name): Promise<[string, PermissionState]> => {
    if (await PermissionsAndroid.check(name)) return [name, 'granted'];
    return [name, blocked.includes(name) ? 'blocked' : 'denied'];
  });
  return Object.fromEntries(await Promise.all(states));
}

export async function requestPermissions(names: Permission[]): Promise<PermissionStates> {
  // Since Android 12, a request for the precise location alone shows no dialog and counts as refused for good.
  const asked = names.includes(PERMISSIONS.ACCESS_FINE_LOCATION)
    ? [...names, PERMISSIONS.ACCESS_COARSE_LOCATION]
    : names;
  const answers = await PermissionsAndroid.requestMultiple(asked);
  const states = Object.entries(answers).map(([name, answer]): [string, PermissionState] => [
    name,
    answer === 'never_ask_again' ? 'blocked' : answer,
  ]);
  const blocked = states.filter(([, state]) => state === 'blocked').map(([name]) => name);
  await AsyncStorage.setItem(BLOCKED_KEY, JSON.stringify([...new Set([...(await readBlocked()), ...blocked])]));
  return Object.fromEntries(states);
}
