import { productScreens } from '../productPages';
import { repaymentModeRoutes } from '../routes';
import { RepaymentModify } from './RepaymentModify';
import { repaymentModifyPages } from './repaymentPages';

export const screens = productScreens(repaymentModeRoutes, repaymentModifyPages, RepaymentModify);
