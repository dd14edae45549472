interface Network {
  isConnected: boolean;
  isInternetReachable: boolean;
}

const listeners = new Set<(network: Network) => void>();

const network = (connected: boolean): Network => ({ isConnected: connected, isInternetReachable: connected });

export function setConnected(connected: boolean): void {
  for (const listener of listeners) listener(network(connected));
}

export const configure = () => {};

export function addEventListener(listener: (network: Network) => void) {
  listeners.add(listener);
  listener(network(true));
  return () => void listeners.delete(listener);
}
