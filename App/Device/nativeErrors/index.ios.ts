import { NativeModules } from 'react-native';
import { setNativeExceptionHandler } from 'react-native-exception-handler';

/** Hears of exceptions in the phone's own code. The phone then deals with them as it would have. */
export function onNativeError(listener: (text: string) => void): void {
  // Expo Go comes without it.
  if (NativeModules.ReactNativeExceptionHandler) setNativeExceptionHandler(listener, false, true);
}
