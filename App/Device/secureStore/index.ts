import * as SecureStore from 'expo-secure-store';

/** Entries can be read only while the phone is unlocked, and a backup doesn't copy them to another phone. */
const options: SecureStore.SecureStoreOptions = {
  keychainService: 'zynera-secure-storage-key',
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
};

export const readEntry = (key: string): Promise<string | null> => SecureStore.getItemAsync(key, options);

export const writeEntry = (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value, options);

export const removeEntry = (key: string): Promise<void> => SecureStore.deleteItemAsync(key, options);
