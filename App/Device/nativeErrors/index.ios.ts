import { NativeModules } from 'react-native';
import { setNativeExceptionHandler } from 'react-native-exception-handler';

/** Calls the listener at exceptions in native code. Afterwards the phone handles them as usual. */
export function onNativeError(listener: (text: string) => void): void {
  // Expo Go lacks this native module.
  if (NativeModules.ReactNativeExceptionHandler) setNativeExceptionHandler(listener, false, true);
}
