const entries = new Map<string, string>();

export const WHEN_UNLOCKED_THIS_DEVICE_ONLY = 1;

export const getItemAsync = async (key: string) => entries.get(key) ?? null;

export async function setItemAsync(key: string, value: string) {
  entries.set(key, value);
}

export async function deleteItemAsync(key: string) {
  entries.delete(key);
}
