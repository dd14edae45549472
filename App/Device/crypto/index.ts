import { getRandomValues } from 'expo-crypto';

// The phone's JavaScript engine has no `crypto`. Identifiers, keys and signatures are made from the phone's own source.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', { value: { ...globalThis.crypto, getRandomValues }, configurable: true });
}
