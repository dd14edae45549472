import AsyncStorage from '@react-native-async-storage/async-storage';

const NAMED_USER = 'push.namedUser';

/** Whose messages this phone gets, also after a restart and before the next login. */
export const getNamedUser = (): Promise<string | null> => AsyncStorage.getItem(NAMED_USER);

export const setNamedUser = (ndg: string): Promise<void> => AsyncStorage.setItem(NAMED_USER, ndg);
