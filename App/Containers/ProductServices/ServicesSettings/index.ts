import { productScreens } from '../productPages';
import { ServicesSettings } from './ServicesSettings';
import { settingsPages } from './settingsPages';

export const screens = productScreens(settingsPages, ServicesSettings);
