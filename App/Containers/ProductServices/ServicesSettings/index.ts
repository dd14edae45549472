import { productScreens } from '../productPages';
import { settingsRoutes } from '../routes';
import { ServicesSettings } from './ServicesSettings';
import { settingsPages } from './settingsPages';

export const screens = productScreens(settingsRoutes, settingsPages, ServicesSettings);
