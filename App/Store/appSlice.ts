import { createSlice } from '@reduxjs/toolkit';
import { setField } from './setField';

interface TimeLeft {
  /** In seconds. */
  timeoutTimeLeft: number;
  dateBackgroundApp: number;
}

/** The state of the running app: start-up, the idle session, and pages that aren't the app's own. */
interface AppState {
  permissionsDrawerOpen: boolean;
  hasGrantedAllRequiredPermissions: boolean;
  isPreLoginLoaded: boolean;
  sessionDrawerState: 'init' | 'alert' | 'expired';
  timeLeftSessionTimeout: TimeLeft | null;
  webViewOpen: boolean;
  webViewSignatureCompleted: unknown;
}

const initialState: AppState = {
  permissionsDrawerOpen: false,
  hasGrantedAllRequiredPermissions: false,
  isPreLoginLoaded: false,
  sessionDrawerState: 'init',
  timeLeftSessionTimeout: null,
  webViewOpen: false,
  webViewSignatureCompleted: null,
};

const set = setField<AppState>();

export const appSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setPermissionsDrawerOpen: set('permissionsDrawerOpen'),
    setHasGrantedAllRequiredPermissions: set('hasGrantedAllRequiredPermissions'),
    setIsPreLoginLoaded: set('isPreLoginLoaded'),
    setSessionDrawerState: set('sessionDrawerState'),
    setTimeLeftSessionTimeout: set('timeLeftSessionTimeout'),
    setWebViewOpen: set('webViewOpen'),
    setWebViewSignatureCompleted: set('webViewSignatureCompleted'),
  },
});
