import { settings } from '../../Utils/settings';

/** The browser build counts as an Android phone, unless the sandbox wants to see an iPhone's pages. */
export const platform: 'ios' | 'android' = settings.browserPhone === 'android' ? 'android' : 'ios';
