import AsyncStorage from '@react-native-async-storage/async-storage';

const NAMED_USER = 'push.namedUser';

/**
 * Returns the customer number (NDG) whose push messages this phone receives, also after a restart and before a login.
 */
export const getNamedUser = (): Promise<string | null> => AsyncStorage.getItem(NAMED_USER);

export const setNamedUser = (ndg: string): Promise<void> => AsyncStorage.setItem(NAMED_USER, ndg);
