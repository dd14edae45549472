import { Share } from 'react-native';

/** Hands a text to another app of the phone. It rejects when the customer thinks better of it. */
export const shareText = (message: string): Promise<unknown> => Share.share({ message }).catch(() => {});
