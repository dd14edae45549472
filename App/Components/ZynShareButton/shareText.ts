import { Share } from 'react-native';

/** Opens the phone's share menu. A cancelled share is no error, so the promise never rejects. */
export const shareText = (message: string): Promise<unknown> => Share.share({ message }).catch(() => {});
