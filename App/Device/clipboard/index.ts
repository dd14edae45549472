import { setStringAsync } from 'expo-clipboard';

export const copy = async (text: string): Promise<void> => void (await setStringAsync(text));
