import { checkPermissions, loggedPermissions, requestPermissions, requiredPermissions } from '../Device/permissions';
import type { PermissionStates } from '../Device/permissions';
import { writeLog } from './logging';

/** The permissions that the app can still ask for. Customers who have refused for good may use the app without them. */
const missing = (states: PermissionStates) => requiredPermissions.filter((name) => states[name] === 'denied');

/** Whether the app has to ask for permissions before it starts. Also true if the check fails. */
export async function hasNotGrantedPermissions(): Promise<boolean> {
  try {
    const checkResult = await checkPermissions(requiredPermissions);
    const notGranted = missing(checkResult);
    if (notGranted.length === 0) return false;
    writeLog('INFO', 'RivedoSDKService.hasNotGrantedPermissions', { checkResult, notGranted });
  } catch (error) {
    writeLog('ERROR', 'RivedoSdk android: Error checking permissions', error);
  }
  return true;
}

export async function requestAllRequiredPermissions(): Promise<boolean> {
  try {
    const initialPermissionStatus = await checkPermissions(requiredPermissions);
    const notGrantedBeforeRequest = missing(initialPermissionStatus);
    if (notGrantedBeforeRequest.length === 0) return true;
    const requestResult = await requestPermissions(notGrantedBeforeRequest);
    const notGrantedAfterRequest = missing(requestResult);
    writeLog('INFO', 'RivedoSDKService.requestAllRequiredPermissions request result', {
      initialPermissionStatus,
      notGrantedBeforeRequest,
      requestResult,
      notGrantedAfterRequest,
    });
    return notGrantedAfterRequest.length === 0;
  } catch (error) {
    writeLog('ERROR', 'RivedoSdk android: Error requesting permissions', error);
    return false;
  }
}

export async function printAllPermissionStatus(): Promise<void> {
  try {
    writeLog('INFO', 'RivedoSdk android: permission status', await checkPermissions(loggedPermissions));
  } catch (error) {
    writeLog('ERROR', 'RivedoSdk android: Error checking permissions', error);
  }
}
