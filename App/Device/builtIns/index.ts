import { getRandomValues } from 'expo-crypto';

// Adds what the phone's JavaScript engine lacks and the app needs. Tests/builtIns.json lists all that is missing there.

// Identifiers, keys and signatures need random numbers: these are the phone's own.
if (!globalThis.crypto?.getRandomValues) {
  Object.defineProperty(globalThis, 'crypto', { value: { ...globalThis.crypto, getRandomValues }, configurable: true });
}

if (!Array.prototype.toSorted) {
  const toSorted = function (this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return Array.from(this).sort(compare);
  };
  Object.defineProperty(Array.prototype, 'toSorted', { value: toSorted, configurable: true, writable: true });
}
