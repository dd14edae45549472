import { addEventListener, configure } from '@react-native-community/netinfo';

// Turns off the library's own check, which sends requests to a foreign server. The phone's network status is enough.
configure({ reachabilityShouldRun: () => false });

/** Calls the listener now and whenever the phone goes offline or online. Returns the function that stops it. */
export const onNetworkChange = (listener: (connected: boolean) => void): (() => void) =>
  addEventListener(({ isConnected, isInternetReachable }) => {
    // Null: the phone doesn't know its network status yet. Don't report that as offline.
    if (isConnected !== null) listener(isConnected || !!isInternetReachable);
  });
