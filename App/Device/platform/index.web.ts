import { settings } from '../../Utils/settings';

/** The browser build behaves like an Android phone, unless the sandbox's settings name an iPhone. */
export const platform: 'ios' | 'android' = settings.browserPhone === 'android' ? 'android' : 'ios';
