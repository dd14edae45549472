import { productScreens } from '../productPages';
import { conditionRoutes } from '../routes';
import { conditionPages } from './conditionPages';
import { EconomicConditions } from './EconomicConditions';

export const screens = productScreens(conditionRoutes, conditionPages, EconomicConditions);
