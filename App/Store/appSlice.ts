import { createSlice } from '@reduxjs/toolkit';
import { setField } from './setField';

interface TimeLeft {
  /** How many seconds were left until the automatic logout when the app went to the background. */
  timeoutTimeLeft: number;
  dateBackgroundApp: number;
}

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
