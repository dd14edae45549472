import { getRandomValues } from 'expo-crypto';

// The phone's JavaScript engine has no `crypto`, which the app needs for identifiers, keys and signatures. This adds
// the phone's own random numbers.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', { value: { ...globalThis.crypto, getRandomValues }, configurable: true });
}
