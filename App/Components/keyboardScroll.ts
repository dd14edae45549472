import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Does nothing on phones. Browsers use `keyboardScroll.web.ts`. */
export const useKeyboardScroll = (_view: RefObject<ScrollView | null>): void => {};
