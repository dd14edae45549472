import { addEventListener, configure } from '@react-native-community/netinfo';

// The phone knows whether it has a network; the library's own probe would ask a foreign address.
configure({ reachabilityShouldRun: () => false });

/** Tells now and at every change whether there is a network. Gives what ends it. */
export const onNetworkChange = (listener: (connected: boolean) => void): (() => void) =>
  addEventListener(({ isConnected, isInternetReachable }) => {
    // At first the phone may not know yet: that is no reason to alarm anybody.
    if (isConnected !== null) listener(isConnected || !!isInternetReachable);
  });
