import { productScreens } from '../productPages';
import { conditionPages } from './conditionPages';
import { EconomicConditions } from './EconomicConditions';

export const screens = productScreens(conditionPages, EconomicConditions);
